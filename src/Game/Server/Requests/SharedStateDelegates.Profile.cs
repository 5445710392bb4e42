using Server.Common;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for quests, the profile and the account.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestChangeNameApi(StateStack s, string str) => PushStateRequestChangeStringApi(s, (int)gv.ConfigKind.Name, str);
    public static void PushStateRequestChangeCommentApi(StateStack s, string str) => PushStateRequestChangeStringApi(s, (int)gv.ConfigKind.Comment, str);

    public static void PushStateRequestGetInheritInfoBySNSApi(StateStack s, int inheritSNSType, string inheritCode, string? uuid) =>
        Push(s, () => WebAPI.getInheritInfoBySNS(inheritSNSType, inheritCode, uuid, PlatformForServerApi));
    public static void PushStateRequestInheritBySNSApi(StateStack s, int inheritSNSType, string inheritCode, string? uuid) =>
        Push(s, () => WebAPI.inheritBySNS(inheritSNSType, inheritCode, uuid, PlatformForServerApi));
}
