/*
 * SeasonEventOpen rows point here through SeasonEventStaminaId, so several openings can share one
 * set of these values.
 */
namespace Client.DataModel.Tables;

/// <summary>How an event's stamina comes back.</summary>
public sealed class SeasonEventStaminaRecord : MasterRecord<long>
{
    public int MaxStamina;
    public int InitialStamina;
    public int StaminaRecoveryMinutes;
}

public sealed class SeasonEventStaminaTable : MasterTable<long, SeasonEventStaminaRecord>;
