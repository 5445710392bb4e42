using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The decks themselves, and what a tap on one leads to.</summary>
public sealed partial class LayerMenuDeckList
{
    [Scene] private CircularViewerMenu? _viewer;
    [Scene] private Label? _deckCountLabel, _emptyLabel;

    private IEnumerable<DeckListRecord> DeckList => _viewer!.Records.OfType<DeckListRecord>();
    private DeckListRecord? Lit => DeckList.FirstOrDefault(record => record.IsLit);

    private StateStackResult StateCreateDeckList_(StateStack s)
    {
        SystemUI.ResetMask();
        CreateDeckList_();
        s.Pull();
        if (IsFight && gv.Instance?.UserDeckList is { Count: > 0 } decks && !decks.Exists(ModelDeck.MayFight))
            MenuStateDelegates.PushStateShowDialog(s, this, "DECKLIST_NONE_READY");
        return StateStackResult.Continue;
    }

    /// <summary>Lists decks in the player's order, new ones at the end. Of notices the newest comes first.</summary>
    /// <param name="lit">The deck to light. 0: the light stays where it is, or falls on the deck that fought last in this kind of fight.</param>
    private void CreateDeckList_(long lit = 0)
    {
        var isBoard = Mode == DeckMode.OverwriteRecipe;
        var all = isBoard
            ? gv.Instance?.MyRecipeList?.OrderByDescending(recipe => recipe.CreationDate).Select(recipe => new ModelDeck(recipe))
            : gv.Instance?.UserDeckList?.Select(deck => new ModelDeck(deck));
        ModelDeck[] decks = [.. all ?? []];
        // A notice may have the same id as a completely different deck.
        if (lit == 0 && !isBoard)
            lit = Lit?.DeckId ?? (Kinds.TryGetValue(Mode, out var kind) ? GameData.GetLastSelectedDeckId(kind) : LayerMenuDeckOrganize.TakeSaved());
        var (kit, orders) = (Model!.GetItemKit(), isBoard ? [] : DeckOrders.All);
        DeckListRecord[] records =
        [
            .. decks.Where(deck => Handle.ClanId == 0 || deck.ClanId == Handle.ClanId)
                .Select(deck => new DeckListRecord(deck, kit.SpritePool, kit.IllustKit, Array.IndexOf(orders, deck.DeckId))
                {
                    PrefabKey = nameof(DeckListEntity),
                    Note = isBoard ? NoteOf(deck.DeckId) : "",
                })
                .OrderBy(record => record.Order),
        ];
        DeckListRecord.FindBest(records);
        var seen = Array.Find(records, record => record.DeckId == lit) ?? records.FirstOrDefault();
        _viewer!.KeepPlace(() => _viewer.SetRecords(records));
        if (seen != null) _viewer.Reveal(seen);
        seen?.SetLit(true);
        ShowFight();
        _deckCountLabel!.Text = GameData.GetLocalizedTextWithFormat(
            "MENUS_DECKLIST_COUNT", decks.Length, isBoard ? MenuDefines.MaxPostableDeck : MenuDefines.MaxCreatableDeck);
        _emptyLabel!.Text = GameData.GetLocalizedText(Mode == DeckMode.Subscribe ? "MENUS_DECKLIST_DECKPOST_EMPTY" : "MENUS_DECKLIST_DECK_EMPTY");
        GameHelper.SetActive(_emptyLabel, records.Length == 0);
        GameHelper.SetActive(_layoutChangeButton, !isBoard && records.Length > 1);
    }

    /// <summary>What distinguishes a notice from others of the same deck: there may be ten of them.</summary>
    private static string NoteOf(long noticeId) =>
        gv.Instance?.MyRecipeList?.Find(recipe => recipe.RecipeId == noticeId) is { } notice ? $"{notice.CreationDate:d MMMM}\n{notice.Comment}".TrimEnd() : "";

    /// <summary>What a tap on a deck leads to.</summary>
    private void PushStateSelectDeck(StateStack s, DeckListRecord chosen)
    {
        switch (Mode)
        {
            case DeckMode.Training or DeckMode.Challenge: break;
            case DeckMode.RecipeCopy: s.Push(CoCopyRecipe(s, chosen.Deck)); break;
            case DeckMode.OverwriteRecipe: s.Push(CoReplaceNotice(s, chosen.Deck)); break;
            case DeckMode.Subscribe: s.Push(CoSubscribe(s, chosen.Deck)); break;
            default: s.Push(CoDeckOperation(s, chosen)); break;
        }
    }

    private IEnumerator CoDeckOperation(StateStack s, DeckListRecord chosen)
    {
        var answer = PushStateDeckDialog(s, chosen.DeckId);
        yield return null;
        UpdateDeckList_(chosen);
        switch ((LayerMenuDeckOperationDialogButtonId)answer.Choice)
        {
            case LayerMenuDeckOperationDialogButtonId.DeckPost: s.Push(CoPost(s, chosen.DeckId)); break;
            case LayerMenuDeckOperationDialogButtonId.DeckDelete: s.Push(CoDelete(s, chosen.Deck)); break;
            case LayerMenuDeckOperationDialogButtonId.DeckOrganize: s.Push(CoOrganize(s, new(chosen.Deck))); break;
            case LayerMenuDeckOperationDialogButtonId.Decide or LayerMenuDeckOperationDialogButtonId.AutoFight: Decide(s, chosen.Deck); break;
        }
    }

    private Answer PushStateDeckDialog(StateStack s, long deckId)
    {
        var argv = new DeckOperationDialogArgv(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit());
        argv.Setup(deckId, Mode, false, new(Model.LoadedLayerMap, Model.GetItemKit()));
        return LayerMenuDeckOperationDialog.Open(s, this, argv);
    }

    /// <summary>The dialog may have renamed the deck or changed what it wears.</summary>
    private static void UpdateDeckList_(DeckListRecord chosen)
    {
        if (gv.ExistsDeckId(chosen.DeckId)) chosen.SetDeck(new(gv.GetDeckAtDeckId(chosen.DeckId)!));
        (chosen.Entity as DeckListEntity)?.UpdateData();
    }

    private void Decide(StateStack s, ModelDeck deck)
    {
        if (Kinds.TryGetValue(Mode, out var kind)) GameData.SetLastSelectedDeckId(kind, deck.DeckId);
        switch (Mode)
        {
            case DeckMode.LocalCopy:
                var copy = new ModelDeck(deck);
                copy.SetDeckId(0);
                Go(s, new OrganizeParcel(copy));
                break;
            case DeckMode.CharacterFight or DeckMode.ClanEventFight or DeckMode.SeasonEventFight or DeckMode.ElementalEventFight:
                ComputerFight.PushStateBegin(s, this, Handle, deck.DeckId);
                break;
            case DeckMode.ShopTournamentFight when IsTooLate: break; // the list says so
            case DeckMode.RankFight or DeckMode.ShopTournamentFight:
                Answer(s, DialogButtonId.Button2, deck.DeckId);
                break;
            case DeckMode.StoryFight or DeckMode.FriendFight:
                Answer(s, DialogButtonId.Button1, deck.DeckId);
                break;
        }
    }

    private IEnumerator CoDelete(StateStack s, ModelDeck deck)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateDeleteDeck(level, deck));
        if (s.Error == 0) CreateDeckList_();
    }

    private IEnumerator CoOrganize(StateStack s, OrganizeParcel parcel)
    {
        PushStateFadeOut(s, MoveSeconds, isPullLayer: false);
        yield return null;
        LayerMenuDeckOrganize.Open(s, this, parcel);
        yield return null;
        CreateDeckList_(LayerMenuDeckOrganize.TakeSaved());
        PushStateFadeIn(s, MoveSeconds);
    }
}
