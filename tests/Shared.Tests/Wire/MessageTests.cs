using System.Collections;
using System.Reflection;
using Nexa;

namespace Sixfold.Tests.Wire;

public class MessageTests
{
    private static readonly DateTime Now = new(2026, 6, 1, 5, 0, 0);
    private int _next;

    public static TheoryData<string> AllCalls => [.. Calls.Responses.Keys];

    [Theory]
    [MemberData(nameof(AllCalls))]
    public void Every_message_arrives_as_it_was_sent(string call)
    {
        var sent = Fill(Calls.Responses[call], 2)!;
        Assert.Equal(Describe(sent), Describe(Read(call, Envelope.Write((SuccessResponse)sent, Now))));
    }

    [Theory]
    [MemberData(nameof(AllCalls))]
    public void An_answer_without_a_handler_is_whole(string call)
    {
        var got = Read(call, Envelope.Write((SuccessResponse)Activator.CreateInstance(Calls.Responses[call])!, Now));
        Assert.DoesNotContain("null", Describe(got));
        got.CheckKept();
    }

    [Fact]
    public void Lists_are_needed_and_other_keys_arent()
    {
        var got = (ResultFightResponse)Read("ResultFight", Envelope.Write(new ResultFightResponse(), Now).Replace("\"SeasonId\":0,", ""));
        Assert.Equal((0, 0), (got.SeasonId, got.ItemTradeList.Length));
        Assert.Throws<KeyNotFoundException>(() => Read("ResultFight", Envelope.Write(new ResultFightResponse(), Now).Replace("\"CampaignId\"", "\"Campaigns\"")));
        Assert.Throws<InvalidCastException>(() => Read("ResultFight", Envelope.Write(new ResultFightResponse { IsMissionCleared = [true] }, Now).Replace("[true]", "[1]")));
    }

    [Fact]
    public void Bad_entries_fail_when_read_and_kept_ones_when_checked()
    {
        var text = Envelope.Write(new StartStoryResponse { UserStoriesList = [new() { StoryId = 1L << 40 }], ItemTradeList = [new() { Type = 100, Count = -5 }] }, Now);
        var got = (StartStoryResponse)Read("StartStory", text.Replace("\"Count\":-5", "\"Count\":-5.0"));
        Assert.Equal((1L << 40, 100), (got.UserStoriesList[0].StoryId, got.ItemTradeList[0].Type));
        Assert.Throws<InvalidCastException>(() => got.ItemTradeList[0].Count);
        Assert.Throws<InvalidCastException>(got.CheckKept);
    }

    [Fact]
    public void Each_call_has_its_own_refusals()
    {
        Assert.True(ApiRules.MayRefuse("UseItem", ErrorCode.Not_Enough_Item));
        Assert.True(ApiRules.MayRefuse("UseItem", ErrorCode.Session_Timeout));
        Assert.False(ApiRules.MayRefuse("DrawGacha", ErrorCode.Over_Limit_Possession));
        Assert.Equal([ErrorCode.Limit_Over_Post_Count], ApiRules.DeleteRecipe.Exit);
        // For an event that doesn't exist, the kind is unknown.
        Assert.All(
            [ApiRules.Of<CompleteSeasonEventStoryResponse>(), ApiRules.CompleteElementalEventStory],
            rule => Assert.Contains(ErrorCode.Already_Finished_Season_Event, rule.Exit));
        Assert.Empty(ApiRules.All.Select(rule => rule.Call).Except(Calls.Responses.Keys));
    }

    private static SuccessResponse Read(string call, string text)
    {
        try
        {
            return (SuccessResponse)typeof(SuccessResponse).GetMethod(nameof(SuccessResponse.Read))!.MakeGenericMethod(Calls.Responses[call]).Invoke(null, [new WebAnswer(text)])!;
        }
        catch (TargetInvocationException e) when (e.InnerException != null)
        {
            throw e.InnerException;
        }
    }

    /// <summary>A different value for each property, so that none can be mistaken for its neighbour.</summary>
    private object? Fill(Type type, int many)
    {
        _next++;
        if (type.IsArray)
        {
            var list = Array.CreateInstance(type.GetElementType()!, many);
            for (var i = 0; i < many; i++) list.SetValue(Fill(type.GetElementType()!, many), i);
            return list;
        }
        if (type == typeof(string)) return $"text \"{_next}\" ä";
        if (type == typeof(bool)) return _next % 2 == 0;
        if (type == typeof(DateTime)) return Now.AddDays(_next);
        if (type == typeof(double)) return (double)_next;
        if (type.IsPrimitive) return Convert.ChangeType(_next, type);
        var message = Activator.CreateInstance(type)!;
        foreach (var property in Properties(type)) property.SetValue(message, Fill(property.PropertyType, many));
        return message;
    }

    private static string Describe(object? value) => value switch
    {
        null => "null",
        string or bool or DateTime or double or int or long => value.ToString()!,
        IEnumerable list => "[" + string.Join(", ", list.Cast<object>().Select(Describe)) + "]",
        _ => "{" + string.Join(", ", Properties(value.GetType()).Select(property => $"{property.Name} {Describe(property.GetValue(value))}")) + "}",
    };

    private static IEnumerable<PropertyInfo> Properties(Type type) => type.GetProperties().Where(p => p.DeclaringType!.Namespace == "Nexa" && p.DeclaringType != typeof(Row) && !p.DeclaringType.IsAssignableFrom(typeof(SuccessResponse)));
}
