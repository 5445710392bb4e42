namespace Client.Scenes.Fight;

/// <summary>A look at cards that the board shows only as a pile. The fight goes on below it; anything that needs the player closes it.</summary>
public abstract class LayerViewBase : LayerOverlayBase, IShowsCopies
{
    /// <summary>How the overlay queue learns that the next screen may open, or that an ability was chosen and none may.</summary>
    protected const int Closed = 1, Chose = 2;

    [Scene] public Label? Counter;
    /// <summary>Shown where a card's details will appear.</summary>
    [Scene] public SceneObject? Prompt;

    public CardCopies Copies { get; } = new();
    public PlayerContext? Player { get; private set; }
    public int ExpectedExitCode { get; protected set; }

    public CardNodes? BrowsingCard { get => Model?.BrowsingCard; set => Model!.BrowseCard(value, ModeFor(value)); }

    protected abstract UnitInfoMode ModeFor(CardNodes? card);

    /// <summary>Fills the screen.</summary>
    protected abstract void Open();
    /// <summary>Cleans up what <see cref="Open"/> has made besides copies of cards.</summary>
    protected virtual void Close() { }

    /// <param name="argv">The fight, the player whose cards are shown, and the overlay queue's id for them.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        // Only loaded ahead, to be opened later.
        if (argv is not [_, PlayerContext player, ..]) return;
        SetPlayer(player);
        GameHelper.SetActive(this, true);
        Fsm.Init(SqStateExit);
        Fsm.Push(CoStateTransitionOut());
        Fsm.Push(SqStateIdle);
        // One that opens again for the other player doesn't flicker.
        if (CanvasAlpha < 1) Fsm.Push(CoStateTransitionIn());
        Fsm.Push(SqStateInit);
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        Copies.SetModel(Model);
    }

    public virtual void SetPlayer(PlayerContext player) => Player = player;

    public override void Reset()
    {
        base.Reset();
        if (Model != null) Clear();
        SetModel(null);
        GameHelper.SetActive(this, false);
        ExitCode = ExpectedExitCode = 0;
    }

    /// <summary>Reads one tick of the player's input.</summary>
    protected virtual StateStackResult SqStateIdle(StateStack s)
    {
        if (Context!.HasTimedOut || Context.HasJudged || Model!.OverlayRequested || Model.SelectedMenuButtonId == MenuButtonId.Exit || Model.DisconnectedFromRooms) return Leave(s, Closed);
        if (Model.SelectedMenuButtonId == MenuButtonId.AbilityActivate)
        {
            Context.ActivateAbility(Model.UnitInfo?.ActivatedAbility);
            return Leave(s, Chose);
        }

        if (Tapped && !IsTouchingPanel)
        {
            var card = BoardTouch.AnyCard(GetProxyAtNativePosition());
            // The first tap beside all cards puts away a card's details, the next one the screen.
            if (card == null && BrowsingCard == null && !IsTouchingButton) return Leave(s, Closed);
            Browse(card);
        }

        // A key may have put the card away.
        GameHelper.SetActive(Prompt, BrowsingCard == null);
        return StateStackResult.Yield;
    }

    protected StateStackResult Leave(StateStack s, int exitCode)
    {
        BrowsingCard = null;
        ExpectedExitCode = exitCode;
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        Fill();
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>Called again when what it shows has changed.</summary>
    protected void Fill()
    {
        Clear();
        Open();
        GameHelper.SetActive(Prompt, BrowsingCard == null);
        foreach (var card in Copies.CopyCards) card.SetCanvasAlpha(CanvasAlpha);
    }

    private StateStackResult SqStateExit(StateStack s)
    {
        Clear();
        BrowsingCard = null;
        ExitCode = ExpectedExitCode;
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>The details of a card that is face down for the player stay hidden.</summary>
    private void Browse(CardNodes? card)
    {
        var isClosed = card != null && card.Flipped && !card.IsOwners;
        BrowsingCard = isClosed || card == BrowsingCard ? null : card;
    }

    private void Clear()
    {
        Close();
        Copies.Clear();
    }
}
