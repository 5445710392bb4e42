namespace Client.Scenes.Fight;

public sealed partial class UnitContext
{
    private const string Condition = "FIGHT-UNITINFO-CONDITION-";

    /// <summary>What has changed a card's power, how long it sleeps, and who binds it: one line each, none without a change.</summary>
    public string GetConditionText()
    {
        var rule = Player?.Settings?.PowerAdjustment ?? 0;
        var text = Change("POWER", TotalPower - Power - rule) + Change("POWER-BY-RULE", rule);
        if (FindAnywhere(SupporterId) is { } supporter) text += GameData.GetLocalizedTextWithFormat(Condition + "SUPPORTED", supporter.Name) + "\n";
        // It wakes when a turn of its owner ends.
        if (Paralyzed) text += GameData.GetLocalizedText(Player?.IsTurnFighter == true ? Condition + "ASLEEP" : IsOwnerUnit ? "FIGHT-TOLD-ASLEEP" : "FIGHT-TOLD-ENEMY_ASLEEP") + "\n";
        return BindStatus != 0 && FindAnywhere(BindUniqueId) is { } binder
            ? text + GameData.GetLocalizedTextWithFormat(Condition + "BIND-WITH-ABILITY", binder.Name) + "\n"
            : text;
    }

    /// <summary>On either side.</summary>
    private UnitContext? FindAnywhere(int id) =>
        new[] { Player, Player?.Oppo }.Select(player => id == 0 ? null : player?.FindUnitWithUniqueId(id)).FirstOrDefault(IsValid);

    private static string Change(string key, int by) =>
        by == 0 ? "" : GameData.GetLocalizedTextWithFormat($"{Condition}{key}_{(by < 0 ? "MINUS" : "PLUS")}", Math.Abs(by)) + "\n";
}
