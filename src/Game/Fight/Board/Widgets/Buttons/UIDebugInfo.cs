namespace Client.Scenes.Fight;

/// <summary>Shows developers who is missing from an online fight's room.</summary>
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
