using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerCardMenuCardListButtonId;
using CardAction = Client.Scenes.Menus.LayerMenuCardDetail.CardDetailActionCategory;

namespace Client.Scenes.Menus;

public enum LayerCardMenuCardListButtonId
{
    None, Filter, ClanSelect, AllGrade, Grade0Filter, Grade1Filter, Grade2Filter, Grade3Filter, ToggleAllOrHas, Back, FilterReset, Close,
    Material0, Material1, Material2, Material3, Order,
}

/// <summary>All cards that the player has, sixteen to a page, and the materials to craft more of them. One file per subject: Pages, Materials.</summary>
public sealed partial class LayerCardMenuCardList : LayerMenuButtons<ModelMenuBase, LayerCardMenuCardListButtonId>, ICardDetail
{
    public static Answer Open(StateStack s, IOpener from, CardListParcel parcel) => WayIn.Screen<LayerCardMenuCardList>(s, from, "CardMenu_CardList", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        // The lesson itself leads to the cards that the player lacks.
        if (argv.SafeGetElementAt(1) is CardListParcel { ShowsAll: true } && TutorialConditions.GetRunStep(TutorialScene.CardList) == 0) _sieve!.ShowAll();
        Fsm.Init(StateIdle_);
        TutorialManager.Instance.PushStateLesson(Fsm, this, TutorialScene.CardList);
        GetSubSm(0).Init(StateChangePage_);
        PushStateFadeIn(Fsm, MoveSeconds);
        Fsm.Push(CoCreateView());
    }

    public override void Reset()
    {
        base.Reset();
        ClearPages();
    }

    public override void OnTickFrame()
    {
        CaptureGesture();
        base.OnTickFrame();
        if (_clanMenu!.Tick()) ChangeClan_();
        _cardViewer!.OnUpdate(Gestures);
        ShowPageInSight();
        ReleaseGesture();
    }

    /// <summary>The card detail has closed on this card. Copies that were crafted or dissolved there change the counts, and perhaps the pages.</summary>
    public void UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id)
    {
        if (actions.Exists(action => action.Action is CardAction.Craft or CardAction.Materialize)) CreateCardList_(id);
        else ChangePage_(id);
        UpdateMaterialList_();
        actions.Clear();
    }

    private IEnumerator CoCreateView()
    {
        SystemUI.ResetMask();
        SetUnlockedClan_();
        CreateCardList_();
        UpdateMaterialList_();
        var waited = 0f;
        do
        {
            yield return null;
            waited += Director.DeltaTime;
        }
        while (waited == 0 || (_pagePictures?.IsLoading == true && waited <= MenuDefines.CardIllustAssetLoadTimeout));
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var id = Clicked.Id;
        switch (id)
        {
            case ButtonId.None:
                if (_cardViewer!.EventedId == ScrollPagingEventId.Entity) ShowCardDetail_(s);
                else PushStateClickedBars(s);
                break;
            case ButtonId.Filter:
                _sieve!.PushStateAsk(s, this, () => CreateCardList_());
                break;
            case ButtonId.FilterReset:
                _sieve!.Forget();
                CreateCardList_();
                break;
            case >= ButtonId.AllGrade and <= ButtonId.Grade3Filter:
                var grade = id - ButtonId.Grade0Filter;
                _sieve!.ToggleGradeFilter(grade);
                // Choosing a grade again shows the others, too, and keeps its own cards in sight.
                CreateCardList_(_allCardPool.Find(card => card.Grade == grade && _sieve.Lets(card, CurrentSelectedClanId))?.Id ?? 0);
                break;
            case ButtonId.ToggleAllOrHas:
                _sieve!.ToggleAllOrHas();
                CreateCardList_(PageInSight?.Records.FirstOrDefault(card => card.Possess)?.Id ?? 0);
                break;
            case ButtonId.ClanSelect:
                SoundManager.PlayCommon("decide_small");
                _clanMenu!.Open();
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                _clanMenu!.Close();
                break;
            case ButtonId.Order:
                SoundManager.PlayCommon("select");
                ChangeOrder();
                break;
            case >= ButtonId.Material0:
                SoundManager.PlayCommon("select");
                MaterialHelper.PushStateShowMaterial(s, this, MaterialAt(id - ButtonId.Material0));
                break;
            default:
                SoundManager.PlayCommon("cancel");
                PushStateGoBack(s, new(new Parcel(new CardTopParcel())));
                break;
        }

        return StateStackResult.Yield;
    }

    private void ShowCardDetail_(StateStack s)
    {
        var page = _cardViewer!.GetRecordAt(_cardViewer.SelectedIndex);
        if ((page?.Entity as CardListPageEntity)?.SelectedItem?.ModelCard is not { } card) return;
        SoundManager.PlayCommon("select");
        LayerMenuCardDetail.Open(s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit())
        {
            Gestures = Gestures,
            ModelCards = _allCardPool,
            SelectedCardId = card.Id,
            IsCommon = false,
            IsSingle = false,
            Filter = _sieve!.Filter,
            IsShowAll = _sieve.IsShowAll,
            ClanId = CurrentSelectedClanId,
            Grade = _sieve.GradeFilter,
        });
    }
}
