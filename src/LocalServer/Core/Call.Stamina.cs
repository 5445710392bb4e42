namespace Sixfold.LocalServer;

/// <summary>Stamina and the grade that limits it.</summary>
internal sealed partial class Call
{
    public Player Player => Doc<Player>();

    public int MaxStamina => Master.Get<FightersGradeTable>().Records.LastOrDefault(row => row.Grade <= Math.Max(Player.Grade, 1))?.MaxStamina ?? 0;

    /// <summary>The player's stamina, including what has come back since.</summary>
    public int Stamina
    {
        get
        {
            (Player.Stamina, Player.StaminaSince) = StaminaClock.At(Player.Stamina, MaxStamina, Player.StaminaSince, now);
            return Player.Stamina;
        }
    }

    public void GiveStamina(long amount) => Player.Stamina = (int)Math.Min(Stamina + amount, 9999);

    public void PayStamina(long amount)
    {
        var before = Stamina;
        if (before < amount) throw Refuse(ErrorCode.Not_Enough_Stamina);
        // With full stamina no time runs: it starts with the first point missing.
        if (before >= MaxStamina && before - amount < MaxStamina) Player.StaminaSince = now;
        Player.Stamina -= (int)amount;
    }
}
