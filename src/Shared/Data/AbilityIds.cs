namespace Sixfold.Shared;

/// <summary>An ability's id is its card's ability group and two digits; the first of them shows how the card came by it.</summary>
public static class AbilityIds
{
    public const int Printed = 0;
    public const int Granted = 1;
    public const int Timed = 2;

    // The id is cut to 32 bits first: saved fights were written by this rule.
    public static int KindOf(long abilityId) => (int)(abilityId / 10) % 10;
}
