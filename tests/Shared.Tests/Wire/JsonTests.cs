using Sixfold.Shared;

namespace Sixfold.Tests.Wire;

public class JsonTests
{
    [Theory]
    [InlineData("""{"b":1,"a":[1.5,true,null],"b":2}""", """{"b":2,"a":[1.5,true,null]}""")]
    [InlineData(" [ 5.0 , 5 , 1e5 , 99999999999999999999 , -7 ] trailing", "[5.0,5,0,0,-7]")]
    [InlineData("""["\u3042\/\"\\\n","あ"]""", """["\u3042/\"\\\n","\u3042"]""")]
    [InlineData("<html>", "null")]
    [InlineData("", "null")]
    [InlineData("[1.0E+20]", "[1.0E+20]")]
    public void Reads_and_writes(string text, string expected) => Assert.Equal(expected, Json.Write(Json.Read(text), points: true));

    [Fact]
    public void Writes_what_callers_hand_over()
    {
        var map = new Dictionary<string, object?> { ["Version"] = new Version(1, 4, 2), ["Ids"] = new[] { 1L, 2L }, ["Ratio"] = 0.1f, ["Whole"] = 5d };
        Assert.Equal("""{"Version":"1.4.2","Ids":[1,2],"Ratio":0.1,"Whole":5}""", Json.Write(map));
    }

    [Theory]
    [InlineData("{\"a\":1,\n \"b\" 2}", "line 2, column 6: expected ':' after \"b\"")]
    [InlineData("[1,2", "line 1, column 5: expected ',' or ']'")]
    [InlineData("[\"ab", "line 1, column 5: the text ends inside quotes")]
    [InlineData("[tru]", "line 1, column 2: no value begins with 't'")]
    public void Names_the_place_of_a_fault(string text, string expected)
    {
        Assert.Contains(expected, Assert.Throws<FormatException>(() => Json.Read(text)).Message);
        Assert.Null(Json.ReadMap(text));
    }

    [Fact]
    public void Hostile_nesting_is_a_fault_and_no_crash() => Assert.Throws<FormatException>(() => Json.Read(new string('[', 1_000_000)));

    [Fact]
    public void Views_travel_there_and_back()
    {
        var sent = new Card { Data = new JsonMap { ["Id"] = 7L, ["Day"] = Json.From(new DateTime(2025, 1, 31, 5, 0, 0)) } };
        var map = Json.ReadMap(Json.Write(new JsonMap { ["Cards"] = new[] { sent } }))!;
        var card = Assert.Single(map.Get<Card[]>("Cards"));
        Assert.Equal(7, card.Data.Get<int>("Id"));
        Assert.Equal(new DateTime(2025, 1, 31, 5, 0, 0), card.Data.Get<DateTime>("Day"));
        Assert.Equal("Id: expected a text, found a whole number", Assert.Throws<InvalidCastException>(() => card.Data.Get<string>("Id")).Message);
        Assert.Equal("Id: expected a number with a point, found a whole number", Assert.Throws<InvalidCastException>(() => card.Data.Get<double>("Id")).Message);
        Assert.Contains("Name", Assert.Throws<KeyNotFoundException>(() => card.Data.Get<string>("Name")).Message);
    }

    private sealed class Card : IJsonView
    {
        public JsonMap Data { get; set; } = [];
    }
}
