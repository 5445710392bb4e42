using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

public enum LayerTitleMenuButtonId { None, Close, ClearCache, Support, DataLink, ClearUser }

/// <summary>Help for when the game itself doesn't work: download everything again, write to us, move or delete the player.</summary>
public sealed partial class LayerMenu : LayerTitleDialog<LayerTitleMenuButtonId>
{
    private const int Yes = 1;

    [Scene] private Button? _clearUser;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _clearUser?.Interactable = !GameData.IsEmptyLocalUserId;
        Fsm.Init(StateIdle);
        PushStateEnter(Fsm);
    }

    private StateStackResult StateIdle(StateStack s)
    {
        var id = Clicked.Id;
        if (id != LayerTitleMenuButtonId.None) SoundManager.PlayCommon(id == LayerTitleMenuButtonId.Close ? "cancel" : "decide_small");
        switch (id)
        {
            case LayerTitleMenuButtonId.Close: PushStateLeave(s, isPullLayer: true); break;
            case LayerTitleMenuButtonId.ClearCache: s.Push(StateClearCache(s)); break;
            case LayerTitleMenuButtonId.Support: MenuStateDelegates.PushStateStateSupportContact(s); break;
            case LayerTitleMenuButtonId.DataLink: Open<LayerBackend>(s, "Title_Backend"); break;
            case LayerTitleMenuButtonId.ClearUser: s.Push(StateClearUser(s)); break;
        }

        return StateStackResult.Yield;
    }

    private static void SelectedSound(LayerNotice.Result answer) => SoundManager.PlayCommon(answer.Id == Yes ? "decide_small" : "cancel");
}
