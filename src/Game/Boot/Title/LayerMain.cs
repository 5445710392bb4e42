using Client.Scripts.IAP;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

public enum LayerMainButtonId { None, TitleMenu, Start, StartDataDownload, CancelDataDownload }

/// <summary>The title: two logos, the sheet that opens into a lit stage, and one tap into the game. Each subject has its own file, such as Start.</summary>
public sealed partial class LayerMain : SceneLayer<ModelTitle>
{
    private readonly Clicked<LayerMainButtonId> _clicked = new();

    /// <summary>Shown while the player may begin.</summary>
    [Scene] public Graphic? TapToStart;
    /// <summary>The button that covers the whole screen.</summary>
    [Scene] private Button? _start;

    /// <summary>The title is complete, and its buttons work.</summary>
    public bool IsCompleted { get; private set; }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        IsCompleted = false;
        // Several payments may have waited for this start.
        Purchaser.PurchaseCompleteShowOnce = true;
        Invite(false);
        BeginOpening();
        Fsm.Init(SqStateIdle);
        Fsm.Push(CoStateLogoAndTitleAnime());
        Fsm.Push(SqStateInit);
        SharedStateDelegates.PushStateFadeIn(Fsm, 0.15f);
        SystemUI.HideLoading();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private void Invite(bool mayStart) => TapToStart!.Enabled = _start!.Interactable = mayStart;

    private static StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        SystemUI.SetProcessingIndicatorActive(true);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (!IsCompleted) return StateStackResult.Yield;
        if (_clicked.Id == LayerMainButtonId.TitleMenu)
        {
            SoundManager.PlayCommon("decide_small");
            Open<LayerMenu>(s, "Title_Menu");
        }
        else if (_clicked.Id == LayerMainButtonId.Start)
        {
            SoundManager.PlayCommon("decide_big");
            s.Push(SqStateLoadHome(s));
        }

        return StateStackResult.Yield;
    }
}
