namespace Sixfold.Shared;

/// <summary>
/// When an episode's opponent speaks during the fight: before the first card, after losing some
/// lights, with one left, and as either side's last one goes out.
/// </summary>
public enum FightMoment { Begin, Hurt, Last, Won, Lost }

/// <summary>What the opponent says at such a moment.</summary>
/// <param name="Gone">How many lights the opponent has lost; only for <see cref="FightMoment.Hurt"/>.</param>
public sealed record FightTalk(int Number, FightMoment When, int Gone)
{
    public List<StoryLine> Lines { get; } = [];
    public StoryLine Line => Lines[0];
}
