using Plinth.Devices;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuFullScreenCardButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuFullScreenCardButtonId { None, Prev, Next, Close }

/// <summary>The pictures of the player's own cards, one after the other. The card detail below follows.</summary>
public sealed class LayerMenuFullScreenCard : LayerMenuButtonsDialog<LayerMenuFullScreenCardButtonId>
{
    private readonly Dictionary<int, Gesture> _gestures = [];
    [Scene] private CircularViewer? _viewer;
    [Scene] private Label? _unitNameLabel, _flavorTextLabel, _illustratorLabel;
    [Scene] private SceneObject? _prevArrow, _nextArrow;

    private FullScreenCardArgv? _handle;
    private List<ModelCard> _possessModelCards = [];

    public int SelectedIndex { get; private set; }

    // Pages glide on the second stack.
    public LayerMenuFullScreenCard() => Stacks = 2;

    public static Answer Open(StateStack s, IOpener from, FullScreenCardArgv cards) =>
        WayIn.Dialog<LayerMenuFullScreenCard>(s, from, new("Menus_FullScreenCard", "Menus_CardDetail"), cards);

    /// <param name="argv">Answer, camera and a <see cref="FullScreenCardArgv"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = (FullScreenCardArgv)argv![2]!;
        _possessModelCards = [.. _handle.ModelCards.Where(card => card.Possess)];
        _viewer?.SetRecords(_possessModelCards.Select(card => new FullScreenCardRecord(card, _handle.IllustKit)));
        Show(Math.Max(0, _possessModelCards.FindIndex(card => card.Id == _handle.SelectedCardId)));
        _viewer?.SetPageToContentPosition(SelectedIndex + 1);
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
        _possessModelCards = [];
    }

    public override void OnTickFrame()
    {
        TouchDispatcher.Capture(_gestures);
        base.OnTickFrame();
        _viewer?.OnUpdate(_gestures);
        TouchDispatcher.Release(_gestures);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_viewer?.EventedId is ScrollPagingEventId.PrevPage or ScrollPagingEventId.NextPage)
            Clicked.Take(_viewer.EventedId == ScrollPagingEventId.NextPage ? ButtonId.Next : ButtonId.Prev);
        switch (Clicked.Id)
        {
            case ButtonId.Prev: TurnTo(s, SelectedIndex - 1); break;
            case ButtonId.Next: TurnTo(s, SelectedIndex + 1); break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void TurnTo(StateStack s, int page)
    {
        if (page < 0 || page >= _possessModelCards.Count) return;
        SoundManager.PlayCommon("select");
        Show(page);
        _handle?.Layer?.UpdateCard(s, _possessModelCards[page].Id);
        Hfsm[1].Init();
        _viewer!.PushStateSelectSnapPage(Hfsm[1], page + 1);
    }

    private void Show(int page)
    {
        SelectedIndex = page;
        GameHelper.SetActive(_prevArrow, page > 0);
        GameHelper.SetActive(_nextArrow, page < _possessModelCards.Count - 1);
        if (_possessModelCards.ElementAtOrDefault(page) is not { } card) return;
        _unitNameLabel?.Text = card.Name;
        _flavorTextLabel?.Text = GameData.UnitIdToFlavorText(card.Id);
        _illustratorLabel?.Text = GameData.UnitIdToIllustrator(card.Id);
    }
}
