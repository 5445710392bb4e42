using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerOpenPackResultEventId { None, CardDetail, Back }

/// <summary>All cards of an opening, the rarest first. Copies lie on top of one another; a card that became material shows how much.</summary>
public sealed class LayerResultOpenPack : LayerMenuButtons<ModelMenuBase, LayerOpenPackResultEventId>
{
    /// <summary>The cards are in the same layout as the show.</summary>
    internal static readonly ScreenName Screen = new("Menus_ResultOpenPack", LayerStagingOpenPack.Screen.Layout);
    private const int CardsOfLine = 4;

    [Scene] private CircularViewerMenu? _scrollView;

    private ModelDischargeCard[] _modelDischargeCards = [];

    /// <summary>The cards on the table, each once with the number of its copies.</summary>
    public IEnumerable<ModelDischargeCard> Shown =>
        _scrollView?.Records.OfType<UIOpenPackResultLineCardsRecord>().SelectMany(line => line.ModelDischargeCards) ?? [];

    protected override (CircularViewerScroll? List, LayerOpenPackResultEventId Row) Rows => (_scrollView, default);

    public static Answer Open(StateStack s, IOpener from, ModelDischargeCard[] cards) => WayIn.Screen<LayerResultOpenPack>(s, from, Screen, cards);

    /// <param name="argv">The model and the drawn cards.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _modelDischargeCards = (ModelDischargeCard[])argv![1]!;
        GameHelper.SetActive(this, true);
        if (CanvasGroup != null) CanvasGroup.Alpha = 1;
        Interactable = true;
        Fsm.Init(StateIdle_);
        PushStateFadeIn(Fsm, 0.15f);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _modelDischargeCards = [];
    }

    public void OnClickedCardDetail(long cardId) => Clicked.Take(LayerOpenPackResultEventId.CardDetail, cardId, Interactable);

    /// <summary>Merges copies. A card and the material that the same card became are two entries. One new copy marks the whole entry as new.</summary>
    public static ModelDischargeCard[] CountDuplicateCards_(IEnumerable<ModelDischargeCard> drawn)
    {
        var merged = new List<ModelDischargeCard>();
        foreach (var card in drawn)
        {
            if (merged.Find(known => known.Id == card.Id && known.IsMaterial == card.IsMaterial) is { } same)
            {
                same.AddCount();
                same.ModelCard.SetIsNew(same.ModelCard.IsNew || card.ModelCard.IsNew);
            }
            else merged.Add(card);
        }

        return [.. merged.OrderBy(card => card.Id).OrderByDescending(card => card.Rarity)];
    }

    private StateStackResult StateInit_(StateStack s)
    {
        var groups = CountDuplicateCards_(_modelDischargeCards).Where(card => card.Rarity > 0).GroupBy(card => card.Rarity).ToArray();
        _scrollView?.SetRecords(
            groups.SelectMany(group => Lines([.. group], group == groups[0]).Prepend(new UIOpenPackResultRarityRecord((UnitRarity)group.Key))));
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>Lays the cards out in lines. The best one of all is alone, in the light.</summary>
    private IEnumerable<CircularRecordMenu> Lines(ModelDischargeCard[] cards, bool rarest)
    {
        var first = rarest ? 1 : 0;
        return cards[..first].Chunk(1).Concat(cards[first..].Chunk(CardsOfLine))
            .Select((line, i) => new UIOpenPackResultLineCardsRecord([.. line], Model!, OnClickedCardDetail, i < first));
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerOpenPackResultEventId.Back)
        {
            SoundManager.PlayCommon("cancel");
            PushStateFadeOut(s, 0.15f, isPullLayer: true);
        }
        else if (Clicked.Id == LayerOpenPackResultEventId.CardDetail)
        {
            SoundManager.PlayCommon("select");
            MenuStateDelegates.PushStateShowCardDetail(s, this, Clicked.About);
        }

        return StateStackResult.Yield;
    }
}
