using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>Plays one of the fight's cut-ins with a card, and closes. An otherwise empty fight provides the screen for it.</summary>
public sealed class DebugCutInViewer : SceneLayer<ModelDebugMenu>
{
    private const string Screen = "Fight_Cutin";
    private const long Fighter = 620010101;

    [Scene] private ModelFight? _fight;

    public static void Open(StateStack s, SceneLayerBase from, long unitId, LayerCutin.Order order) =>
        from.Open<DebugCutInViewer>(s, "DebugMenu_CutIn", more: [unitId, order]);

    /// <param name="argv">After the model the card's id and the <see cref="LayerCutin.Order"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (_fight!.Context == null) FightWiring.Join(_fight);
        if (argv is [_, long unitId, LayerCutin.Order order]) Fsm.Init(CoState(unitId, order));
    }

    private IEnumerator CoState(long unitId, LayerCutin.Order order)
    {
        var (model, player) = (_fight!, _fight!.Context.P1);
        CueManager.Register("fight", "fight.acb", "fight.awb");
        player.RestoreSettings(new() { SkinId = Fighter });
        yield return MenuStateDelegates.CoLoadFigures([Fighter], model.ObjectPool);

        SharedStateDelegates.PushStateLoadUnseenScreen(Fsm, "scenes/fight", Screen, screen => model.LoadedLayers[Screen] = (SceneLayerBase)screen!);
        yield return null;
        var unit = new UnitContext();
        unit.Setup(player, unitId, 0, needsNewUniqueId: true);
        var cutin = FightUtil.OpenCutin(model);
        if (cutin != null)
        {
            cutin.SetupCutin(player, order, unit);
            yield return Wait.Until(this, "a cut-in", () => !cutin.IsPlaying);
        }

        model.LoadedLayers.Remove(Screen);
        SceneHelper.UnloadSceneWithName(Screen);
        CueManager.Unregister("fight");
        PullLayer();
    }
}
