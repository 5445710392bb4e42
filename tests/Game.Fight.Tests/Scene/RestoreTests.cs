using System.Text;
using Plinth.Utility;
using Sixfold.Game.FightLab;
using Sixfold.Shared;

namespace Sixfold.Tests.Fight;

public class RestoreTests
{
    private static readonly string Interrupted = GameData.FightContextFileName, Whole = "fight.sav.json";

    [Fact]
    public void A_fight_ends_alike_from_each_of_its_saves() =>
        Assert.Equal([], new SceneFights(LabFight.Begin()).PlayFromSaves(() => SceneFights.Settings(1), 1, every: 20));

    [Theory]
    [InlineData("fight.sav")]
    [InlineData("fight.sav.json")]
    [InlineData(GameData.FightSaveFileName)]
    public void A_whole_fight_brings_its_setup(string name)
    {
        var fights = new SceneFights(LabFight.Begin());
        var fight = fights.Play(SceneFights.Settings(7), 7, fight => fight.TurnCount == 2);
        var (path, position) = (Store(name, ""), Fingerprint.Text(fight));
        fights.Scene.Model!.Save(path);
        var resumed = fights.Play(new(path), 7, fight => fight.IsValid);
        Assert.Equal(position, Fingerprint.Text(resumed));
        Assert.Equal((FightType.Character, 7u), (resumed.Settings!.FightType, resumed.Settings.P1!.RandSeed));
    }

    /// <summary>Without these parts, neither side would ever act, or the next damage would be the last.</summary>
    [Theory]
    [InlineData("", "PlayerRole")]
    [InlineData("", "IsSinglePlayer")]
    [InlineData("", "TurnCount")]
    [InlineData("P1", "IssuedSerialNo")]
    [InlineData("P2", "IssuedSerialNo")]
    public void A_fight_resumes_without_parts_it_can_infer(string part, string missing)
    {
        var fights = new SceneFights(LabFight.Begin());
        var map = fights.Play(SceneFights.Settings(7), 7, fight => fight.TurnCount == 2).ToDictionary();
        (part == "" ? map : map.Get<JsonMap>(part)).Remove(missing);
        var settings = SceneFights.Settings(7);
        settings.SavedFilePath = GameData.GetFightContextDataPath(SaveDataFormat.Encrypted);
        FightUtil.WriteTextWithEncrypt(settings.SavedFilePath, Json.Write(map));
        Assert.True(fights.Play(settings, 7).HasJudged);
    }

    [Theory]
    [InlineData("Wren")]
    [InlineData("Wren \"the Ace\"")]
    public void A_prepared_fight_takes_any_name(string name)
    {
        LabFight.Begin();
        var path = PreparedFight.Take("{\"UserName\":\"{player}\"}", name).SavedFilePath;
        Assert.Equal(name, Json.ReadMap(Encoding.UTF8.GetString(FileHelper.ReadBytes(path)!))?["UserName"]);
    }

    public static TheoryData<string, string> Broken => new()
    {
        { Interrupted, "half a file" },
        { Whole, "{\"Context\":" },
        { Whole, "{\"Context\":{\"FightPhase\":\"Feast\"}}" },
        { Whole, "{\"Context\":{\"FightPhase\":77}}" },
        { "holiday.jpg", "not a fight" },
    };

    [Theory]
    [MemberData(nameof(Broken))]
    public void Unreadable_saves_are_reported_and_lead_home(string name, string text)
    {
        var fights = new SceneFights(LabFight.Begin());
        var settings = SceneFights.Settings(1);
        settings.SavedFilePath = Store(name, text);
        fights.Play(settings, 1);
        Assert.Single(fights.Dialogs);
        Assert.Equal("Home", fights.Exit!.NextScene);
        Assert.Equal(name != Interrupted, File.Exists(settings.SavedFilePath));
    }

    private static string Store(string name, string text)
    {
        var path = $"{GameData.FightSaveDataRoot}/{name}";
        FileHelper.WriteBytes(path, Encoding.UTF8.GetBytes(text));
        return path;
    }
}
