using System.Globalization;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Which notices are shown, and in which order.</summary>
public sealed partial class LayerCardMenuDeckBBSTop
{
    private const int MaxShowRecipeCount = 50;

    private enum SortCategory { Good, New, PossessionRate }

    /// <summary>The available orders, by mode.</summary>
    private static readonly (SortCategory Category, string Text)[][] SortTexts =
    [
        [(SortCategory.Good, "GOOD"), (SortCategory.New, "NEW"), (SortCategory.PossessionRate, "POSSESSIONRATE")],
        [(SortCategory.New, "NEW"), (SortCategory.PossessionRate, "POSSESSIONRATE")],
        [(SortCategory.Good, "GOOD"), (SortCategory.New, "DATE")],
    ];

    [Scene] private CircularViewerMenu? _viewer;
    [Scene] private ClanMenu? _clanMenu;
    [Scene] private Dropdown? _sortDropdown;
    [Scene] private Label? _emptyLabel;

    private DateTime _from, _to;
    private string _wordFilter = "";
    private bool _forceResetFilter = true;
    /// <summary>Something has been chosen that the list doesn't show yet.</summary>
    private bool _isOld;

    private (SortCategory Category, string Text)[] Order => SortTexts[(int)CurrentMode];

    private void SetupChoices()
    {
        SetClan_();
        SetupSortDropdown_();
        var now = Director.CurrentTime;
        _from = new(MenuDefines.DateConditionFilterDefaultStartYear, MenuDefines.DateConditionFilterDefaultStartMonth, 1);
        _to = new DateTime(now.Year, now.Month, 1).AddMonths(1);
    }

    private void SetClan_() => _clanMenu!.Setup(ClanHelper.DeckClans);

    private void SetupSortDropdown_()
    {
        _sortDropdown!.Options = [.. Order.Select(order => GameData.GetLocalizedText("CARDMENU_DECKBBSTOP_SORT_" + order.Text))];
        _sortDropdown.Value = Array.FindIndex(Order, order => order.Category == SortCategory.New);
    }

    [SceneCall] private void OnSortValueChanged(int value) => _isOld = true;

    /// <summary>If a list can't be fetched, the previous one stays.</summary>
    private IEnumerator CoShow(StateStack s)
    {
        _isOld = false;
        if (CurrentMode == BBSMode.User)
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetRecipeListApi(
                level, _clanMenu!.ClanId, _from.Year, _from.Month, _from.Day, _to.Year, _to.Month, _to.Day));
            if (s.Error != 0) yield break;
        }
        else if (IsRecommended)
        {
            PushStateAdviser(s);
            yield return null;
        }

        CreateView_();
    }

    private void CreateView_()
    {
        var kit = Model!.GetIllustKit();
        var found = Sort(Recipes().Where(IsFilteredRecipe_)).Take(MaxShowRecipeCount);
        _viewer!.SetRecords(found.Select<ModelRecipe, RecipeRecordBase>(recipe => CurrentMode switch
        {
            BBSMode.Recommended => new RecommendedRecipeRecord(recipe, kit),
            BBSMode.PostHistory => new PostRecipeRecord(recipe, kit, IsDeleteMode),
            _ => new UserRecipeRecord(recipe, kit),
        }));
        GameHelper.SetActive(_emptyLabel, _viewer.Records.Count == 0);
        _deckDeleteButton?.Interactable = _viewer.Records.Count > 0;
    }

    private IEnumerable<ModelRecipe> Recipes()
    {
        var (owned, clan) = (CreateAbilityGroupPair_(), _clanMenu!.ClanId);
        return CurrentMode switch
        {
            BBSMode.Recommended => (GameData.RecipeDataTable?.Records ?? []).Where(recipe => clan == 0 || recipe.Clan == clan)
                .Where(recipe => Periods.Date(recipe.StartDate) is { } date && date >= _from && date <= _to)
                .Select(recipe => new ModelRecipe(recipe, owned)),
            BBSMode.PostHistory => (gv.Instance?.MyRecipeList ?? []).Where(recipe => clan == 0 || recipe.ClanId == clan)
                .Where(recipe => recipe.CreationDate >= _from && recipe.CreationDate <= _to)
                .Select(recipe => new ModelRecipe(recipe, owned)),
            _ => (gv.Instance?.RecipeList ?? []).Select(recipe => new ModelRecipe(recipe, owned)),
        };
    }

    /// <summary>Equal recipes keep their order.</summary>
    private IEnumerable<ModelRecipe> Sort(IEnumerable<ModelRecipe> recipes) => Order[Math.Clamp(_sortDropdown!.Value, 0, Order.Length - 1)].Category switch
    {
        SortCategory.Good => recipes.OrderByDescending(recipe => recipe.GoodCount).ThenByDescending(recipe => recipe.PossessionRate),
        SortCategory.New => recipes.OrderByDescending(recipe => recipe.CreationDate),
        _ => recipes.OrderByDescending(recipe => recipe.PossessionRate).ThenByDescending(recipe => recipe.GoodCount),
    };

    /// <summary>The word may be on one of the deck's cards, or in what its author wrote.</summary>
    private bool IsFilteredRecipe_(ModelRecipe recipe) =>
        _wordFilter == ""
        || recipe.Deck?.Cards.Exists(card => FilterHelper.FilteredWordCard(card, _wordFilter)) == true
        || new[] { recipe.UserName, recipe.DeckName, recipe.Title, recipe.Comment }
            .Any(text => FilterHelper.Normalize(text).Contains(_wordFilter, StringComparison.Ordinal));

    /// <summary>Owned copies by ability group: any print of a card will do.</summary>
    private static Dictionary<long, int> CreateAbilityGroupPair_() =>
        (gv.Instance?.UserCardList ?? []).GroupBy(card => GameData.UnitIdToAbilityGroupId(card.CardId))
            .ToDictionary(group => group.Key, group => group.Sum(card => card.Count));

    private IEnumerator CoFilter(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var answer = LayerCardMenuCustomFilter.Open(s, this, _forceResetFilter);
        _forceResetFilter = false;
        yield return null;
        if (answer.Text.Split(',') is not [var startYear, var startMonth, var endYear, var endMonth, _, var word]) yield break;
        // The end is the month after the last one: 13 is next January.
        (_from, _to, _wordFilter) = (new(Number(startYear), Number(startMonth), 1), new DateTime(Number(endYear), 1, 1).AddMonths(Number(endMonth) - 1), word);
        _isOld = true;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
