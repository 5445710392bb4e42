using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerMenuDeckListButtonId { None, Select, Create, Back }

/// <summary>The player's decks: to build them, or to choose one for whatever the parcel says.</summary>
public sealed partial class LayerMenuDeckList : LayerMenuBase<ModelMenuBase>
{
    private const float FadeSeconds = 0.15f;

    private readonly Clicked<LayerMenuDeckListButtonId> _clicked = new();
    [Scene] private CircularViewerMenu? _viewer;
    [Scene] private Label? _titleLabel, _countLabel;
    [Scene] private SceneObject? _emptyLabel;

    /// <summary>What it was opened with.</summary>
    public DeckSelectParcel Handle { get; private set; } = new(DeckMode.Construction);

    private IEnumerable<DeckListRecord> Records => _viewer!.Records.OfType<DeckListRecord>();

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as DeckSelectParcel ?? new(DeckMode.Construction);
        Fsm.Init(StateIdle_);
        PushStateFadeIn(Fsm, FadeSeconds);
        Fsm.Push(StateCreateDeckList_);
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _viewer!.Tick();
        _clicked.Clear();
    }

    /// <summary>Other screens of the work table: the scene opens them when the list has gone.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        if (parcel == null) return false;
        Model!.Parcel = new(parcel);
        PushStateFadeOut(s, FadeSeconds, isPullLayer: true);
        return false;
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable);

    private StateStackResult StateCreateDeckList_(StateStack s)
    {
        SystemUI.ResetMask();
        ShowDecks();
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>In the order that the player gave them; new ones stand at the end.</summary>
    private void ShowDecks()
    {
        var decks = gv.Instance?.UserDeckList ?? [];
        var orders = GameData.GetUserDeckOrders() ?? [];
        var lit = SelectedDeckId();
        var kit = Model!.GetItemKit();
        var records = decks.Where(deck => Handle.ClanId == 0 || deck.ClanId == Handle.ClanId)
            .Select((deck, i) => new DeckListRecord(new(deck), kit.SpritePool, kit.IllustKit, Array.IndexOf(orders, deck.DeckId) is >= 0 and var order ? order : orders.Length + i) { PrefabKey = nameof(DeckListEntity) })
            .OrderBy(record => record.Order).ToArray();
        (Array.Find(records, record => record.DeckId == lit) ?? records.FirstOrDefault())?.SetLit(true);
        _viewer!.SetRecords(records);
        _countLabel!.Text = GameData.GetLocalizedTextWithFormat("MENUS_DECKLIST_COUNT", decks.Count, MenuDefines.MaxCreatableDeck);
        GameHelper.SetActive(_emptyLabel, records.Length == 0);
    }

    private long SelectedDeckId() => Records.FirstOrDefault(record => record.IsLit)?.DeckId ?? 0;

    private StateStackResult StateIdle_(StateStack s)
    {
        if (_viewer!.IsSelected && _viewer.GetRecordAt(_viewer.SelectedIndex) is DeckListRecord chosen)
        {
            SoundManager.PlayCommon("decide_small");
            foreach (var record in Records) record.SetLit(record == chosen);
            PushStateDeckOrganize_(s, new(chosen.Deck));
        }
        else if (_clicked.Id == LayerMenuDeckListButtonId.Back)
        {
            SoundManager.PlayCommon("cancel");
            PushStateTransition(s, new(new Parcel(new CardTopParcel())), TransitionCheck.All);
        }

        return StateStackResult.Yield;
    }

    private void PushStateDeckOrganize_(StateStack s, OrganizeParcel parcel) => s.Push(StateDeckOrganize_, level => level.Extra = parcel);

    private StateStackResult StateDeckOrganize_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                PushStateFadeOut(s, FadeSeconds, isPullLayer: false);
                break;
            case 1:
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, "scenes/menus", "Menus_DeckOrganize", true, false, Model, s.Extra);
                break;
            default:
                s.Pull();
                ShowDecks();
                PushStateFadeIn(s, FadeSeconds);
                break;
        }

        return StateStackResult.Yield;
    }
}
