using static Nexa.ErrorCode;

namespace Nexa;

/// <summary>Which calls may be refused with which codes. Requests read it, the server checks its refusals against it.</summary>
public static class ApiRules
{
    private static readonly Dictionary<string, ApiRule> OfCalls = Calls.Requests.Keys.ToDictionary(call => call, ApiRule.Of);

    // Some screens have rules of their own for a call.
    public static readonly ApiRule StartFriendFight = new(
        "StartFight", "StartFight",
        [
            Not_Enough_Stamina, Not_Open_Character_Fight, Not_Lottery_Character, Already_Finished_Shop_Tournament, Not_Enough_Join_Shop_Tournament,
            Todays_Count_Was_Exhausted, Already_Finished_Season, Not_Enough_Fg, Already_Finished_Clan_Event,
        ], []);
    public static readonly ApiRule DeleteRecipe = new("PostRecipe", "PostRecipe", [], [Limit_Over_Post_Count]);
    public static readonly ApiRule GetElementalEventInfo = new("GetSeasonEventInfo", "GetElementalEventInfo", [], [Already_Finished_Season_Event]);
    public static readonly ApiRule CompleteElementalEventStory = new(
        "CompleteSeasonEventStory", "CompleteElementalEventStory", [Not_Exist_Master], [Already_Finished_Season_Event]);

    public static IReadOnlyList<ApiRule> All { get; } = [.. OfCalls.Values, StartFriendFight, DeleteRecipe, GetElementalEventInfo, CompleteElementalEventStory];

    /// <summary>The rule of the call that has this answer.</summary>
    public static ApiRule Of<T>() where T : SuccessResponse => OfCalls[Calls.NameOf(typeof(T))];

    /// <summary>These send the player back to the start, whatever the request.</summary>
    public static bool IsRebootError(ErrorCode code) => code is Internal_Server_Error or Invalid_Argument or Maintenance or Authentication_Failed
        or Account_Lock or Session_Timeout or Need_Application_Update or Sharding_Key_Out_Of_Range or Login_With_Another_Terminal;

    /// <summary>
    /// False: the client would send the call again and again. Where screens share a call but accept different codes, the handler tells them apart by
    /// its arguments.
    /// </summary>
    public static bool MayRefuse(string call, ErrorCode code) => IsRebootError(code) || Refusals(call).Contains(code);

    /// <summary>A code with which the call may be refused; null when it may only succeed.</summary>
    public static ErrorCode? AnyRefusal(string call) => Refusals(call).Order().Select(code => (ErrorCode?)code).FirstOrDefault();

    /// <summary>The codes that end the call on some screen.</summary>
    public static IEnumerable<ErrorCode> Refusals(string call) => All.Where(rule => rule.Call == call).SelectMany(rule => rule.Exit).Distinct();
}
