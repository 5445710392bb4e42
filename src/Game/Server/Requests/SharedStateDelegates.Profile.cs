using Nexa;
using Server.Common;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of quests, of the profile and of the account.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestGetQuestListApi(StateStack s) => Push(s, ApiRules.GetQuestList, WebAPI.getQuestList);
    public static void PushStateRequestReceiveQuestRewardApi(StateStack s, long[] questIds) => Push(s, ApiRules.ReceiveQuestReward, () => WebAPI.receiveQuestReward(questIds));
    public static void PushStateRequestUpgradeFGApi(StateStack s) => Push(s, ApiRules.UpgradeFG, WebAPI.upgradeFG);
    public static void PushStateRequestReceiveEmblemApi(StateStack s) => Push(s, ApiRules.ReceiveEmblem, WebAPI.receiveEmblem);
    public static void PushStateRequestUpdateTutorialStepApi(StateStack s, long stepId) => Push(s, ApiRules.UpdateTutorialStep, () => WebAPI.updateTutorialStep(stepId));
    public static void PushStateRequestGetLegendRankingListApi(StateStack s, long seasonId) => Push(s, ApiRules.GetLegendRankingList, () => WebAPI.getLegendRankingList(seasonId));
    public static void PushStateRequestGetExtraFightListApi(StateStack s) => Push(s, ApiRules.GetExtraFightList, WebAPI.getExtraFightList);
    public static void PushStateRequestGetOldSeasonListApi(StateStack s) => Push(s, ApiRules.GetOldSeasonList, WebAPI.getOldSeasonList);

    public static void PushStateRequestCheckNgWordApi(StateStack s, string name) => Push(s, ApiRules.CheckNgWord, () => WebAPI.checkNgWord(name));
    public static void PushStateRequestChangeStringApi(StateStack s, int kind, string str) => Push(s, ApiRules.ChangeString, () => WebAPI.changeString(kind, str));
    public static void PushStateRequestChangeNameApi(StateStack s, string str) => PushStateRequestChangeStringApi(s, (int)gv.ConfigKind.Name, str);
    public static void PushStateRequestChangeCommentApi(StateStack s, string str) => PushStateRequestChangeStringApi(s, (int)gv.ConfigKind.Comment, str);
    public static void PushStateRequestChangeConfigApi(StateStack s, int[] configKind, long[] configValue) => Push(s, ApiRules.ChangeConfig, () => WebAPI.changeConfig(configKind, configValue));
    public static void PushStateRequestInputSerialCodeApi(StateStack s, string serialCode) => Push(s, ApiRules.InputSerialCode, () => WebAPI.inputSerialCode(serialCode));

    public static void PushStateRequestGetLinkSNSInfoApi(StateStack s) => Push(s, ApiRules.GetLinkSNSInfo, WebAPI.getLinkSNSInfo);
    public static void PushStateRequestLinkSNSApi(StateStack s, int inheritSNSType, string inheritCode) => Push(s, ApiRules.LinkSNS, () => WebAPI.linkSNS(inheritSNSType, inheritCode));
    public static void PushStateRequestReleaseLinkSNSApi(StateStack s, int inheritSNSType, string inheritCode) => Push(s, ApiRules.ReleaseLinkSNS, () => WebAPI.releaseLinkSNS(inheritSNSType, inheritCode));
    public static void PushStateRequestGetInheritInfoBySNSApi(StateStack s, int inheritSNSType, string inheritCode, string? uuid) =>
        Push(s, ApiRules.GetInheritInfoBySNS, () => WebAPI.getInheritInfoBySNS(inheritSNSType, inheritCode, uuid, PlatformForServerApi));
    public static void PushStateRequestInheritBySNSApi(StateStack s, int inheritSNSType, string inheritCode, string? uuid) =>
        Push(s, ApiRules.InheritBySNS, () => WebAPI.inheritBySNS(inheritSNSType, inheritCode, uuid, PlatformForServerApi));
}
