using Plinth.Devices;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuCardDetailButtonId;

namespace Client.Scenes.Menus;

/// <summary>
/// One card in lamplight, with its text and what can be done with it. The pages are the opener's cards; it receives all changes when the detail closes.
/// One file per subject: Pages, Info, Deck, Craft.
/// </summary>
public sealed partial class LayerMenuCardDetail : LayerMenuButtonsDialog<LayerMenuCardDetailButtonId>
{
    private const int HelpText = 1204;

    public enum CardDetailActionCategory { Craft, Materialize, Trigger, Add, Remove }

    /// <summary>Something that the player has done to a card here.</summary>
    public readonly record struct CardDetailAction(long CardId, CardDetailActionCategory Action, TriggerId Trigger = TriggerId.None);

    private readonly List<CardDetailAction> _actions = [];
    /// <summary>Something is running that the pages must wait for.</summary>
    private bool _isAct;

    public CardDetailArgv Handle { get; private set; } = new(null, null, null) { ModelCards = [], SelectedCardId = 0 };
    private Dictionary<int, Gesture> Gestures => Handle.Gestures;

    // Pages glide on the second stack.
    public LayerMenuCardDetail() => Stacks = 2;

    public static Answer Open(StateStack s, IOpener from, CardDetailArgv cards) => WayIn.Dialog<LayerMenuCardDetail>(s, from, "Menus_CardDetail", cards);

    /// <param name="argv">Answer, camera and a <see cref="CardDetailArgv"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (CardDetailArgv)argv![2]!;
        DeckSounds.Prepare();
        Handle.Header?.Hide();
        if (!Handle.IsCommon)
        {
            Handle.CraftData ??= MaterialHelper.Costs(Handle.ModelCards, Handle.ItemKit?.SpritePool);
            Handle.MaterializeData ??= MaterialHelper.Returns(Handle.ModelCards, Handle.ItemKit?.SpritePool);
        }

        Arrange();
        SetupView_(Handle.SelectedCardId);
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _actions.Clear();
        _isAct = false;
        HideSkillDetail_();
        _windowViewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        TouchDispatcher.Capture(Gestures);
        base.OnTickFrame();
        _windowViewer?.OnUpdate(Gestures);
        TouchDispatcher.Release(Gestures);
        ShowMore();
    }

    public override void DoInput()
    {
        var wanted = (LayerMenuCardDetailButtonId)(int)(_windowViewer?.EventedId ?? default);
        if (Enum.IsDefined(wanted)) Clicked.Take(wanted, Interactable && !_isAct);
        base.DoInput();
    }

    public override void PushLayer(SceneLayerBase? layer)
    {
        base.PushLayer(layer);
        TouchDispatcher.Release(Gestures, all: true);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.Close when _skillDetailObject?.Active == true: HideSkillDetail_(); break; // the back key
            case ButtonId.Close: Close_(s); break;
            case ButtonId.SelectEntity: SelectPage(s); break;
            case ButtonId.SelectPrevPage: TurnTo(CurrentPage - 1); break;
            case ButtonId.SelectNextPage: TurnTo(CurrentPage + 1); break;
            case ButtonId.SkillDetailOpen: OpenSkillDetail_(); break;
            case ButtonId.SkillDetailClose: HideSkillDetail_(); break;
            case ButtonId.Add: AddToDeck(); break;
            case ButtonId.Remove: RemoveFromDeck(); break;
            case ButtonId.Craft: s.Push(CoCraft(s)); break;
            case ButtonId.Materialize: s.Push(CoDissolve(s)); break;
            case ButtonId.SelectedMaterial: ShowMaterial(s); break;
            case ButtonId.Help:
                SoundManager.PlayCommon("decide_small");
                LayerMenuHelpDialog.Open(s, this, new(HelpText));
                break;
        }

        return StateStackResult.Yield;
    }

    private void Close_(StateStack s)
    {
        SoundManager.PlayCommon("cancel");
        HideSkillDetail_();
        (PrevLayer as ICardDetail)?.UpdateCardDetail(_actions, Card.Id);
        if (Handle.IsShowHeader) Handle.Header?.Show(Handle.IsSimple);
        Close(s);
    }
}

/// <summary>The screen below the card detail. When the detail closes, it receives what was done there.</summary>
public interface ICardDetail
{
    /// <param name="actions">In the order in which they were done; the screen empties the list.</param>
    /// <param name="id">The card shown last.</param>
    void UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id);
}
