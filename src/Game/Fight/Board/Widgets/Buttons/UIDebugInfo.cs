namespace Client.Scenes.Fight;

/// <summary>Tells developers who of an online fight is missing in its room.</summary>
public sealed class UIDebugInfo : FightWidget
{
    private static readonly Dictionary<FightRollcall, string> Signs = new()
    {
        [FightRollcall.NotEnoughPlayers] = "--",
        [FightRollcall.NotInRoomOthers] = "?-",
        [FightRollcall.NotInRoomMyself] = "-?",
    };

    [Scene] public Label? CommStatus;

    protected override void Follow(float dt)
    {
        var isWhole = !Signs.TryGetValue(Model!.Rollcall, out var sign);
        GameHelper.SetActive(CommStatus, !isWhole && DebugHelper.IsDebugBuild);
        if (!isWhole) Say(CommStatus, sign!);
    }
}
