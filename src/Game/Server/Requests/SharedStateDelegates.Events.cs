using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for the elemental event. It uses the season event's calls; its answers have their own keys.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestGetElementalEventInfoApi(StateStack s, long elementalEventId) =>
        Push(s, ApiRules.GetElementalEventInfo, () => WebAPI.getSeasonEventInfo(elementalEventId));
    public static void PushStateRequestCompleteElementalEventStoryApi(StateStack s, long elementalEventId, long elementalEventStoryId) =>
        Push(s, ApiRules.CompleteElementalEventStory, () => WebAPI.completeSeasonEventStory(elementalEventId, elementalEventStoryId));
}
