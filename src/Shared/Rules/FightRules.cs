namespace Sixfold.Shared;

/// <summary>Numbers that fights use and players read about: texts take them from here.</summary>
public static class FightRules
{
    public const int Lights = 6;
    public const int TriggerPower = 5000;
    /// <summary>Power that a lead gets for each light that it loses, until the turn ends.</summary>
    public const int ShieldPower = 5000;
}
