using System.Runtime.CompilerServices;
using static Nexa.ErrorCode;

namespace Nexa;

/// <summary>Who may refuse with what: one row a request that screens can make. Requests read it, the server checks its refusals against it.</summary>
public static class ApiRules
{
    private static readonly Dictionary<string, HashSet<ErrorCode>> Refusals = [];

    // The start
    public static readonly ApiRule GetDomain = Rule(silent: [Maintenance, Account_Lock, Need_Application_Update]);
    public static readonly ApiRule GetUniqueId = Rule(silent: [Maintenance, Account_Lock, Need_Application_Update]);
    public static readonly ApiRule Launch = Rule(silent: [Maintenance, Account_Lock, Need_Application_Update]);
    public static readonly ApiRule Login = Rule(
        told: [Internal_Server_Error, Invalid_Argument, Session_Timeout, Sharding_Key_Out_Of_Range, Authentication_Failed],
        silent: [Maintenance, Account_Lock, Need_Application_Update]);
    public static readonly ApiRule CheckBeforeTransitionHome = Rule();
    public static readonly ApiRule SyncHome = Rule();
    public static readonly ApiRule UpdateTutorialStep = Rule();

    // Account and profile
    public static readonly ApiRule GetLinkSNSInfo = Rule(silent: [Authentication_Failed]);
    public static readonly ApiRule LinkSNS = Rule();
    public static readonly ApiRule ReleaseLinkSNS = Rule(told: [Not_Exist_Valid_Inherit_Info]);
    public static readonly ApiRule GetInheritInfoBySNS = Rule(told: [User_Not_Found, Not_Exist_Valid_Inherit_Info]);
    public static readonly ApiRule InheritBySNS = Rule(told: [Not_Exist_Valid_Inherit_Info]);
    public static readonly ApiRule CheckNgWord = Rule(told: [Not_Use_Word]);
    public static readonly ApiRule ChangeString = Rule(told: [Not_Use_Word]);
    public static readonly ApiRule ChangeConfig = Rule();
    public static readonly ApiRule ChangeBirthday = Rule(told: [Invalid_Birthday]);
    public static readonly ApiRule InputSerialCode = Rule(
        told: [Locked_Input_Serial_Code, Not_Exist_Serial_Code, Already_Used_Serial_Code, Limit_Over_Serial_Code, Over_Count_Serial_Code]);

    // Home, presents and items
    public static readonly ApiRule ChangeHomeSkin = Rule();
    public static readonly ApiRule GetBannerList = Rule();
    public static readonly ApiRule GetInformationList = Rule();
    public static readonly ApiRule GetStoryAlbumList = Rule();
    public static readonly ApiRule GetPresentList = Rule();
    public static readonly ApiRule GetReceivedPresentList = Rule();
    public static readonly ApiRule ReceivePresent = Rule(silent: [Not_Receive_Present, Over_Limit_Possession]);
    public static readonly ApiRule CallAutoExchange = Rule();
    public static readonly ApiRule UseItem = Rule(told: [Not_Exist_Master, Not_Enough_Item, Already_Stamina_Max]);
    public static readonly ApiRule RecoverStamina = Rule(told: [Not_Enough_Gem, Already_Stamina_Max]);

    // Quests and stories
    public static readonly ApiRule GetQuestList = Rule();
    public static readonly ApiRule ReceiveQuestReward = Rule();
    public static readonly ApiRule UpgradeFG = Rule(told: [Not_Enough_Condition_Upgrade_FG]);
    public static readonly ApiRule ReceiveEmblem = Rule();
    public static readonly ApiRule StartStory = Rule(told: [Not_Enough_Stamina]);
    public static readonly ApiRule CheckNewStory = Rule();
    public static readonly ApiRule CompleteCharacterStory = Rule(told: [Not_Enough_Condition_Season_Event_Story], silent: [Already_Finished_Season_Event]);

    // Fights
    public static readonly ApiRule StartFight = Rule(
        told: [Not_Open_Character_Fight, Not_Lottery_Character, Already_Finished_Shop_Tournament, Not_Enough_Join_Shop_Tournament, Todays_Count_Was_Exhausted, Already_Finished_Season, Not_Enough_Fg],
        silent: [Not_Enough_Stamina, Already_Finished_Clan_Event]);
    public static readonly ApiRule StartFriendFight = Rule(
        call: "StartFight",
        told: [Not_Enough_Stamina, Not_Open_Character_Fight, Not_Lottery_Character, Already_Finished_Shop_Tournament, Not_Enough_Join_Shop_Tournament, Todays_Count_Was_Exhausted, Already_Finished_Season, Not_Enough_Fg, Already_Finished_Clan_Event]);
    public static readonly ApiRule ResultFight = Rule(told: [Invalid_Fight_Session_Id]);
    public static readonly ApiRule CheckFightDisconnect = Rule();
    public static readonly ApiRule GetExtraFightList = Rule();
    public static readonly ApiRule RecoverCharacterFightLimit = Rule(told: [Not_Enough_Gem, Not_Zero_Fight_Limit]);
    public static readonly ApiRule SendInviteRoomFight = Rule(told: [User_Not_Found]);
    public static readonly ApiRule DeleteInviteRoomFight = Rule(told: [User_Not_Found]);
    public static readonly ApiRule GetFightableFriendList = Rule();
    public static readonly ApiRule GetLegendRankingList = Rule();
    public static readonly ApiRule GetOldSeasonList = Rule();
    public static readonly ApiRule GetShopTournamentList = Rule();
    public static readonly ApiRule JoinShopTournament = Rule();
    public static readonly ApiRule RetireShopTournament = Rule();

    // Decks, cards and the deck board
    public static readonly ApiRule UpdateDeck = Rule(told: [Limit_Over_Deck_Card_Count]);
    public static readonly ApiRule CreateDeckCode = Rule();
    public static readonly ApiRule InputDeckCode = Rule(silent: [Not_Found_Deck_Code]);
    public static readonly ApiRule CraftCard = Rule(silent: [Over_Limit_Possession, Not_Enough_Coin, Not_Enough_Material, Recipe_Mismatch]);
    public static readonly ApiRule MaterializeCard = Rule(told: [Not_Enough_Card]);
    public static readonly ApiRule GetRecipeList = Rule();
    public static readonly ApiRule GetMyRecipeList = Rule(key: "GetRecipeList");
    public static readonly ApiRule PostRecipe = Rule(told: [Not_Available_For_Fight, Limit_Over_Post_Count]);
    public static readonly ApiRule DeleteRecipe = Rule(call: "PostRecipe", silent: [Limit_Over_Post_Count]);
    public static readonly ApiRule PostBulletinBoardGood = Rule(key: "PostGood");
    public static readonly ApiRule CancelBulletinBoardGood = Rule(key: "PostGood");

    // Packs, exchanges and gems
    public static readonly ApiRule GetGachaList = Rule();
    public static readonly ApiRule DrawGacha = Rule(told: [Already_Finished_Event, Not_Enough_Gem, Not_Enough_Pack]);
    public static readonly ApiRule GetGachaProbability = Rule(told: [Already_Finished_Event]);
    public static readonly ApiRule ExchangePackTicket = Rule(told: [Not_Enough_Pack]);
    public static readonly ApiRule GetExchangeList = Rule();
    public static readonly ApiRule ExchangeItem = Rule(
        told: [Already_Finished_Event, Over_Limit_Possession, Not_Enough_Gem, Not_Enough_Stamina, Not_Enough_Coin, Not_Enough_Material, Not_Enough_Item, Not_Exist_Master]);
    public static readonly ApiRule ExchangeChargePointItem = Rule(told: [Already_Finished_Event, Over_Limit_Possession]);
    public static readonly ApiRule GetBuyGemList = Rule(told: [Invalid_Birthday]);
    public static readonly ApiRule CheckPurchase = Rule(
        told: [Invalid_Birthday, Over_Limit_Possession, Not_Exist_Gem_Shop, Invalid_Platform, Not_Buy_Gem_Shop_Over, Not_Update_Daily_Pass]);
    public static readonly ApiRule BuyGemComplete = Rule();

    // Friends and rooms
    public static readonly ApiRule SearchUser = Rule();
    public static readonly ApiRule GetFriendList = Rule();
    public static readonly ApiRule GetFriendRequestList = Rule();
    public static readonly ApiRule GetFriendRequestSentList = Rule();
    public static readonly ApiRule RequestFriend = Rule(told: [User_Not_Found, Limit_Over_Self_Friend_Count, Limit_Over_Target_Friend_Count, Already_Friends]);
    public static readonly ApiRule ApprovalFriend = Rule(told: [Limit_Over_Self_Friend_Count, Limit_Over_Target_Friend_Count, Already_Friends, Not_Find_Request]);
    public static readonly ApiRule RemoveFriend = Rule();
    public static readonly ApiRule GetMyRoom = Rule();
    public static readonly ApiRule UpdateMyRoom = Rule();
    public static readonly ApiRule UpdateMySet = Rule(told: [Limit_Over_MySet_Count]);
    public static readonly ApiRule GetMyRoomShopList = Rule(told: [Not_Exist_Master]);
    public static readonly ApiRule ExchangeMyRoomCoin = Rule(told: [Over_Limit_Possession, Not_Enough_Gem]);
    public static readonly ApiRule BuyMyRoomItem = Rule(told: [Over_Limit_Possession, Not_Enough_Coin, Not_Enough_Gem, Already_Finished_Event]);
    public static readonly ApiRule VisitMyRoom = Rule(told: [User_Not_Found, Not_Find_Random_Visit]);
    public static readonly ApiRule VisitMyRoomRandom = Rule(told: [User_Not_Found, Not_Find_Random_Visit]);
    public static readonly ApiRule PostMyRoomGood = Rule(told: [User_Not_Found]);
    public static readonly ApiRule ReceiveMyRoomPresent = Rule(told: [Not_Receive_Present]);

    // Events
    public static readonly ApiRule GetClanEventList = Rule();
    public static readonly ApiRule CompleteClanEventStory = Rule(told: [Not_Exist_Master], silent: [Already_Finished_Clan_Event]);
    public static readonly ApiRule DrawClanEventGacha = Rule(told: [Not_Enough_Item], silent: [Already_Finished_Clan_Event_Gacha]);
    public static readonly ApiRule GetClanEventGachaProbability = Rule(told: [Already_Finished_Clan_Event_Gacha]);
    public static readonly ApiRule GetSeasonEventInfo = Rule(silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule RoleDiceSeasonEvent = Rule(
        told: [Not_Enough_Normal_Dice, Not_Enough_Special_Dice, Not_Join_Season_Event, Waiting_Season_Event_Fever_State],
        silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule ExchangeSpecialDice = Rule(told: [Not_Enough_Possession], silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule CompleteSeasonEventStory = Rule(told: [Not_Enough_Condition_Season_Event_Story], silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule DrawSeasonEventRoulette = Rule(told: [Not_Enough_Gem, Not_Join_Season_Event, Unable_Season_Event_Roulette], silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule BuyDiceSetSeasonEvent = Rule(told: [Not_Enough_Condition_Buy_Dice_Set], silent: [Not_Enough_Gem, Already_Finished_Season_Event]);
    public static readonly ApiRule GetElementalEventInfo = Rule(call: "GetSeasonEventInfo", key: "GetElementalEventInfo", silent: [Already_Finished_Season_Event]);
    public static readonly ApiRule CompleteElementalEventStory = Rule(call: "CompleteSeasonEventStory", key: "CompleteElementalEventStory", told: [Not_Exist_Master]);

    /// <summary>These send the player back to the start, whatever the request.</summary>
    public static bool IsRebootError(ErrorCode code) => code is Internal_Server_Error or Invalid_Argument or Maintenance or Authentication_Failed
        or Account_Lock or Session_Timeout or Need_Application_Update or Sharding_Key_Out_Of_Range or Login_With_Another_Terminal;

    /// <summary>False: some screen would send the call again and again.</summary>
    public static bool MayRefuse(string call, ErrorCode code) => IsRebootError(code) || Refusals.TryGetValue(call, out var codes) && codes.Contains(code);

    /// <summary>A code that all screens of the call can end with; null when it may only succeed.</summary>
    public static ErrorCode? AnyRefusal(string call) => Refusals.GetValueOrDefault(call) is { Count: > 0 } codes ? codes.Min() : null;

    private static ApiRule Rule(string? call = null, string? key = null, ErrorCode[]? told = null, ErrorCode[]? silent = null, [CallerMemberName] string name = "")
    {
        var rule = new ApiRule(call ?? name, key ?? call ?? name, told ?? [], silent ?? []);
        if (!Refusals.TryAdd(rule.Call, [.. rule.Exit])) Refusals[rule.Call].UnionWith(rule.Exit);
        return rule;
    }
}
