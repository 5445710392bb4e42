namespace Sixfold.Shared;

/// <summary>
/// When the opponent of an episode speaks while he fights: before the first card, with some of his
/// lights gone, with one left, and as either side's last goes out.
/// </summary>
public enum FightMoment { Begin, Hurt, Last, Won, Lost }

/// <summary>What the opponent says at such a moment.</summary>
/// <param name="Gone">How many lights he has lost; only <see cref="FightMoment.Hurt"/> says it.</param>
public sealed record FightTalk(int Number, FightMoment When, int Gone)
{
    public List<StoryLine> Lines { get; } = [];
    public StoryLine Line => Lines[0];
}
