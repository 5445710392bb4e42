using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A player's whole deck, which can be reordered by dragging. No button leads here.</summary>
public sealed class LayerDeckView : LayerFightBase, IShowsCopies
{
    private const int Columns = 6, OnTop = 201, FirstOrder = 101;
    private const float Scale = 0.667f, Step = 100, MaxRowStep = 150, Height = 750, MoveSeconds = 0.1f;
    private static readonly Vector2 Corner = new(-250, 425);

    [Scene] public Transform? CardLocator;

    public CardCopies Copies { get; } = new();
    public PlayerContext? Player { get; private set; }

    public CardNodes? BrowsingCard { get => Model?.BrowsingCard; set => Model!.BrowseCard(value, UnitInfoMode.Default); }
    public CardNodes? DraggingCard { get => Model?.DraggingCard; set => Model!.DragCard(value); }

    /// <summary>The rows of a full deck overlap, so that all of them fit the screen.</summary>
    private float RowStep => MathF.Min(MaxRowStep, Height / Math.Max(1, (Copies.CopyCards.Count - 1) / Columns));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv is not [_, PlayerContext player, ..]) return;
        SetPlayer(player);
        GameHelper.SetActive(this, true);
        Fsm.Init(SqStateInit);
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        Copies.SetModel(Model);
    }

    public void SetPlayer(PlayerContext player) => Player = player;

    public override void Reset()
    {
        base.Reset();
        Copies.Clear();
        SetModel(null);
        GameHelper.SetActive(this, false);
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        foreach (var unit in Player!.LibraryUnits)
        {
            var card = Copies.NewCardIs2DAddCopy(unit, CardLocator);
            if (card == null) continue;
            card.DispTotalPower(true);
            card.Transform.LocalScale = new(Scale, Scale, 1);
        }

        LayoutCards();
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Model!.SelectedMenuButtonId)
        {
            case MenuButtonId.Decide:
                Decide();
                return Leave();
            case MenuButtonId.Cancel:
                return Leave();
        }

        if (Gesture == null || IsTouchingPanel) return StateStackResult.Yield;
        if (Tapped)
        {
            var card = GetCardNodesAtNativePosition();
            BrowsingCard = card == BrowsingCard ? null : card;
        }
        else if (IsDragging && GetCardNodesAtNativePosition(new(Gesture.P0.X, Gesture.P0.Y)) is var card && card != null)
        {
            (BrowsingCard, DraggingCard) = (null, card);
            card.StopAllTweeners();
            card.Transform.Index = OnTop;
            SoundManager.PlayFight("card_draw");
            s.Swap(SqStateDrag);
        }

        return StateStackResult.Yield;
    }

    private StateStackResult SqStateDrag(StateStack s)
    {
        if (Gesture != null) DraggingCard!.Transform.AnchoredPosition = new(AtFinger, 0);
        if (IsTouching) return StateStackResult.Yield;
        if (Gesture != null) Insert(DraggingCard!, AtFinger);
        DraggingCard = null;
        LayoutCards();
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private Vector2 AtFinger => new(Gesture!.TargetP1.X - Director.TargetScreenSize.X / 2f, Gesture.TargetP1.Y - Director.TargetScreenSize.Y / 2f);

    private void Insert(CardNodes card, Vector2 at)
    {
        var (row, column) = ((int)MathF.Floor((500 - at.Y) / RowStep), (int)MathF.Floor((at.X + 300) / Step));
        Copies.CopyCards.Remove(card);
        Copies.CopyCards.Insert(Math.Clamp(column + Columns * row, 0, Copies.CopyCards.Count), card);
    }

    /// <summary>Moves cards to their places, if they aren't there yet.</summary>
    private void LayoutCards()
    {
        foreach (var (i, card) in Copies.CopyCards.Index())
        {
            var place = Corner + new Vector2(Step * (i % Columns), -RowStep * (i / Columns));
            card.Transform.Index = FirstOrder + i;
            if (card.Transform.AnchoredPosition == new Vector3(place, 0)) continue;
            var move = card.AddTweener<CardTweenMoveTo>();
            (move.P1, move.Duration) = (place, MoveSeconds);
        }
    }

    private void Decide()
    {
        int[] ids = [.. Copies.CopyCards.Select(card => card.Unit!.UniqueId)];
        // Sent along with the other commands, so that it doesn't overtake a draw that is still to come.
        if (Player!.IsOwner && Context!.IsMultiPlayer) Context.CommandManager!.SendImmediate(new CommandLoadLibrary(Player.PreemptiveId, ids));
        Player.UniqueIdsToLibrary(ids);
    }

    private StateStackResult Leave()
    {
        BrowsingCard = null;
        Model!.SetFocusLayer(null);
        PullLayer();
        return StateStackResult.Yield;
    }
}
