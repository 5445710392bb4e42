using Nexa;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What a square gives: tokens, a card, or a fight.</summary>
public sealed partial class LayerSeasonEventTop
{
    [Scene] private Transform? _pop, _won;
    [Scene] private Label? _popLabel, _wonLabel;
    [Scene] private Image? _popImage;
    [Scene] private ClearStill? _wonPicture;
    [Scene] private MenuCard? _wonCard;

    private bool _hasStoodUp;

    private IEnumerator CoLand(StateStack s, RoleDiceSeasonEventResponse roll)
    {
        var model = Model!;
        var card = (roll.GetNormalCardList ?? []).Select(got => got.Index).Concat((roll.GetSpecialCardList ?? []).Select(got => got.Index)).FirstOrDefault();
        if (card == 0 && Here.Kind is SquareKind.Token or SquareKind.Card or SquareKind.SpecialCard) Count((long)Here.Tokens * model.FeverTimeRate);
        foreach (var square in roll.SeasonEventSpecialCardSquareList ?? []) model.Shown[square.SquareId] = square.Index;
        model.Fight = roll.ReservedSeasonEventFightId;
        Compare(roll);
        if (card != 0) yield return CoCard(card);
        else if (Here.Kind != SquareKind.Empty && model.Fight == 0) yield return CoWait(0.4f);
        if (model.NextStory() is > 0 and var story)
        {
            yield return CoCutIn("open_story", "SEASON_EVENT_CUTIN_STORY", GameData.SeasonEventStoryIdToStoryName(story));
            EventStories.PushStatePlay(s, model, story, isFirst: true);
            yield return null;
        }

        if (model.IsBossWaiting && !_hasStoodUp) yield return CoStandUp();
        if (model.Fight == 0) yield break;
        ShowFight();
        yield return CoCutIn("cutin_charfight", "SEASON_EVENT_CUTIN_FIGHT", GameData.CharacterIdToCharacterName(GameData.SeasonEventFightTable?[model.Fight]?.CharacterId ?? 0));
        yield return CoFight(s);
    }

    /// <summary>They fly up from the figure, and the purse counts on.</summary>
    private void Count(long tokens)
    {
        if (tokens <= 0) return;
        Model!.Tokens = Math.Min(Model.Tokens + tokens, GameData.ItemTable?[Model.TokenId]?.MaxPossession ?? 0);
        Play("get_item");
        ShowTokens();
        _popImage?.Sprite = GameData.ItemIdToSprite(Model.TokenId, true);
        _popLabel?.Text = $"+{tokens:N0}";
        GameHelper.SetActive(_pop, true);
        var place = new Vector3(Stage.At(Stage.Piece!.Place + new Vector3(0, 2.4f, 0)), 0);
        Tween.Run(this, 0, 1, 0.9f, Ease.Linear, way =>
        {
            _pop?.AnchoredPosition = place + new Vector3(0, 60 * Tween.At(Ease.OutCubic, way), 0);
            _pop?.LocalScale = new(MathF.Max(0.01f, Tween.At(Ease.OutBack, MathF.Min(1, way * 5)) * (way < 0.8f ? 1 : (1 - way) * 5)));
            if (way >= 1) GameHelper.SetActive(_pop, false);
        });
    }

    /// <summary>It shows itself, goes to its place in the picture, folds away, and leaves a piece of him to see.</summary>
    private IEnumerator CoCard(int index)
    {
        var model = Model!;
        var card = model.DeckInfoRecords.Find(card => card.Index == index);
        if (card == null) yield break;
        _wonPicture?.Setup(model);
        card.Count = 1;
        Play("get_card");
        Stage.Piece!.Laugh();
        _wonCard?.Setup(card.UnitId, model.GetIllustKit());
        _wonLabel?.Text = GameData.UnitIdToUnitNameWithTag(card.UnitId, false);
        GameHelper.SetActive(_won, true);
        GameHelper.SetActive(_wonCard, true);
        var target = _wonPicture?.PlaceOf(index) ?? default;
        Move(0.25f, Ease.OutBack, way => (default, 1.5f * way));
        yield return CoWait(0.85f);
        Move(0.3f, Ease.InOutQuad, way => (target * way, 1.5f - way));
        yield return CoWait(0.3f);
        GameHelper.SetActive(_wonCard, false);
        _wonPicture?.Fold(index);
        _picture?.Fold(index);
        ShowCards();
        yield return CoWait(0.6f);
        GameHelper.SetActive(_won, false);
        if (Here.Kind == SquareKind.SpecialCard && model.Shown.GetValueOrDefault(model.Square) == 0) Stage[model.Square].Change();
        else if (Here.Kind == SquareKind.Card && HasAll(SquareKind.Card))
        {
            Play("get_present_myroom");
            foreach (var square in Stage.Squares.Where(square => square.Square.Kind == SquareKind.Card)) square.Change();
        }

        void Move(float seconds, Ease ease, Func<float, (Vector3 Place, float Size)> at) => Tween.Run(this, 0, 1, seconds, ease, way =>
        {
            var (place, size) = at(way);
            _wonCard?.Transform.AnchoredPosition = place;
            _wonCard?.Transform.LocalScale = new(MathF.Max(size, 0.01f));
        });
    }

    private bool HasAll(SquareKind kind) => Model!.DeckInfoRecords.Where(card => card.CardType == kind).All(card => card.Count > 0);

    /// <summary>Squares without cards pay tokens.</summary>
    private void ShowEmptied()
    {
        var hasAll = HasAll(SquareKind.Card);
        foreach (var square in Stage.Squares)
            if (square.Square.Kind == SquareKind.Card ? hasAll : square.Square.Kind == SquareKind.SpecialCard && Model!.Shown.GetValueOrDefault(square.Square.Id) == 0) square.Show(isEmptied: true);
    }
}
