using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Emblems that the player has earned. They belong to the player once the server has handed them out.</summary>
public sealed class LayerHomeProfileEmblemRelease : LayerMenuDialogBase
{
    [Scene] public CircularViewerScroll? EmblemScrollView;

    private SpritePool? _sprites;

    /// <summary>The dialog's layout is in the file of the player's card.</summary>
    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerHomeProfileEmblemRelease>(s, from, new("Home_ProfileEmblemRelease", "Home_Profile"), from.Opener.Model!.SpritePool);

    /// <param name="argv">Answer, camera, sprites.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _sprites = argv.SafeGetElementAt(2) as SpritePool;
        SetButton(GameData.GetLocalizedText("HOME_PROFILE_EMBLEM_RELEASE_OK"));
        Open();
        Fsm.Push(CoReceive(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        EmblemScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        EmblemScrollView?.Tick();
    }

    private IEnumerator CoReceive(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestReceiveEmblemApi);
        if (s.Error != 0 || GameData.Answer<ReceiveEmblemResponse>() is not { } answer) yield break;
        gv.Instance?.updateEmblemCount(0);
        EmblemScrollView?.SetRecords(answer.ItemTradeList.OrderBy(item => item.ObjectId).Select(item => new ProfileThing(
            item.ObjectId, GameData.EmblemSpriteName(item.ObjectId), true, false, _sprites)));
    }
}
