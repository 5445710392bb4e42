namespace Client.Scenes.Fight;

/// <summary>How missions and results number things.</summary>
public static class MissionUtil
{
    /// <summary>Where a card came from; 0 for the field and all places that don't count.</summary>
    public static int ToLocation(ZoneId zone) => zone switch
    {
        ZoneId.Library => 1,
        ZoneId.Hand => 2,
        ZoneId.Soul => 3,
        ZoneId.Damage => 4,
        ZoneId.Trigger => 5,
        ZoneId.Drop => 6,
        ZoneId.Bind => 7,
        ZoneId.Removal => 8,
        _ => 0,
    };

    public static bool IsWinning(FightContext context, int preemptiveId) => context.Judgement == (preemptiveId == 0 ? 1 : -1);
}
