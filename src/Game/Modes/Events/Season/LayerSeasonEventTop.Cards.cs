namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What the player collects: tokens in the purse, and cards that cover the boss until they are won.</summary>
public sealed partial class LayerSeasonEventTop
{
    private const float CountUpTokenTime = 0.5f, Head = 3.5f;

    [Scene] private Label? _tokenLabel, _cardsLabel, _nextLabel;
    [Scene] private UIGauge? _gauge;
    [Scene] private UIGetToken? _getToken;
    /// <summary>The small picture, and the large one that comes with each card.</summary>
    [Scene] private UIClearStill? _clearStill;
    [Scene] private UIProgressCardGet? _progressCardGet;

    private long _tokensShown;

    /// <summary>The purse counts up or down to the present number of tokens.</summary>
    private void UpdateTokenCount_()
    {
        var from = _tokensShown;
        _tokensShown = Model!.EventToken;
        Tween.Run(this, from, _tokensShown, from == _tokensShown ? 0 : CountUpTokenTime, Ease.OutQuad, count => _tokenLabel?.Text = $"{(long)count:N0}");
    }

    /// <summary>Tokens fly up from the figure.</summary>
    /// <param name="add">Already multiplied by the rate.</param>
    /// <param name="rate">What they were multiplied by.</param>
    private void UpdateTokenCountByChecker_(long add, int rate)
    {
        if (add < 1) return;
        var model = Model!;
        model.EventToken = Math.Min(model.EventToken + add, model.LimitEventTokenCount);
        PlaySound_(SeasonEventDefines.CueGetTokenName);
        UpdateTokenCount_();
        _getToken?.StartGetToken(GameData.ItemIdToSprite(model.TokenId, true), add, rate, Stage.At(Stage.PlayerModel.Place + new Vector3(0, Head, 0)));
    }

    /// <summary>A card is won. If its square has no other card left, it pays tokens from now on.</summary>
    /// <param name="index">Its place in the deck.</param>
    private IEnumerator StateClearStillProgress_(int index)
    {
        var model = Model!;
        if (_progressCardGet == null || model.DeckInfoRecords.Find(card => card.Index == index) is not { } card) yield break;
        yield return _progressCardGet.CoGet(model, card, () =>
        {
            model.UpdateDeckInfoRecord(index, 1);
            _clearStill?.EnabledGetAnimation([index]);
            UpdateProgressNavigation();
        });
        if (Here.DefaultSquareType == SquareType.SpecialCard)
        {
            ShowSpecialCard(Here);
            if (Here.SquareEventType == SquareType.Token) StateChangeSquareToToken_([Here]);
        }
        else if (model.CheckGetAllNormalCard())
        {
            StateChangeSquareToToken_([.. Stage.SquareEntityDic.Values.Where(square => square.SquareEventType == SquareType.NormalCard)]);
        }
    }

    private void StateChangeSquareToToken_(SquareEntity[] squares)
    {
        PlaySound_(SeasonEventDefines.CueGetPresentMyrRomName);
        foreach (var square in squares)
        {
            square.ChangeSquareFromToken();
            square.ChangeEffectPlay();
        }
    }

    /// <summary>Shows the card that a square gives next, or tokens.</summary>
    private void ShowSpecialCard(SquareEntity square)
    {
        var index = Model!.SpecialCardSquares.GetValueOrDefault(square.SquareId);
        if (Model.DeckInfoRecords.Find(card => card.Index == index) is { } card) square.ChangeUnitCardIllust(card.UnitId, Model.GetIllustKit());
        else square.ChangeSquareFromToken();
    }

    /// <summary>Shows how many cards are won, and what the next ones lead to.</summary>
    private void UpdateProgressNavigation()
    {
        var model = Model!;
        var missing = model.LimitRecipeCardCount - model.RecipeCard;
        _cardsLabel?.Text = $"{model.RecipeCard}/{model.LimitRecipeCardCount}";
        _gauge?.SetValue(model.LimitRecipeCardCount > 0 ? (float)model.RecipeCard / model.LimitRecipeCardCount : 0);
        _nextLabel?.Text = (model.CardsToStory, missing) switch
        {
            ( > 0 and var cards, _) => GameData.GetLocalizedText("SEASON_EVENT_NAVIGATION_1_CARD", cards),
            (_, > 0) => GameData.GetLocalizedText("SEASON_EVENT_NAVIGATION_1_BOSS", missing),
            _ => GameData.GetLocalizedText(model.ClearBossEvent ? "SEASON_EVENT_NAVIGATION_3" : "SEASON_EVENT_NAVIGATION_2"),
        };
    }
}
