namespace Client.Scenes.Menus;

/// <summary>A recipe as a notice: its strongest card in front of its lead unit, its name, its author and their comment.</summary>
public abstract class RecipeEntityBase : CircularEntityMenu
{
    private const int MostVotes = 99999;
    private const float Swing = 2.5f, SwingSeconds = 0.7f, Apart = 0.05f;

    [Scene] private Label? _deckNameLabel, _userNameLabel, _commentLabel, _creationDateLabel, _goodCountLabel;
    [Scene] private MenuCard? _ace, _lead;
    [Scene] private Image? _pinImage;
    /// <summary>The part that swings around its pin.</summary>
    [Scene] private Transform? _notice;

    private Tween? _swing;

    public new RecipeRecordBase? Record => base.Record as RecipeRecordBase;
    public ModelRecipe? Recipe => Record?.Recipe;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not { } record || Recipe is not { } recipe) return;
        _deckNameLabel?.Text = recipe.DeckName;
        _userNameLabel?.Text = recipe.UserName ?? "";
        _commentLabel?.Text = recipe.Comment;
        _creationDateLabel?.Text = $"{recipe.CreationDate:d MMMM, H:mm}";
        _pinImage?.Color = GameData.ClanTable?[recipe.ClanId]?.ImageColor.ToColor() ?? Color.White;
        Show(_lead, recipe.Deck?.FsCard, record);
        Show(_ace, recipe.Deck?.Cards.MaxBy(card => (card.Rarity, card.Grade, card.Power)), record);
        PinUp();
    }

    public override void Reset()
    {
        base.Reset();
        _swing?.Stop();
        _ace?.Reset();
        _lead?.Reset();
    }

    protected void WriteVotes() => _goodCountLabel?.Text = $"{Math.Min(Recipe?.GoodCount ?? 0, MostVotes)}";

    private static void Show(MenuCard? place, ModelCard? card, RecipeRecordBase record)
    {
        GameHelper.SetActive(place, card != null);
        if (card != null) place?.Setup(new ModelCard(card, true, true), record.IllustKit);
    }

    /// <summary>Notices are pinned up one after the other, and each swings out once.</summary>
    private void PinUp()
    {
        _swing?.Stop();
        if (_notice == null) return;
        var (side, wait) = (Index % 2 == 0 ? 1 : -1, Index % 5 * Apart / (SwingSeconds + 4 * Apart));
        _swing = Tween.Run(this, 0, 1, SwingSeconds + 4 * Apart, Ease.Linear, t =>
        {
            var at = Math.Clamp((t - wait) / (1 - wait), 0, 1);
            _notice.LocalAngles = new(0, 0, side * Swing * MathF.Cos(at * 9.42f) * (1 - at));
        });
    }
}

/// <summary>A recipe that also shows how much of the deck the player owns: a ring with a slip for each card.</summary>
public abstract class OfferedRecipeEntity : RecipeEntityBase
{
    private const float CountSeconds = 0.4f;

    [Scene] private Label? _possessionRateValueLabel, _ofAllLabel;
    [Scene] private Image? _possessionRateGauge;
    /// <summary>Lit if no card is missing.</summary>
    [Scene] private SceneObject? _wholeLight;

    private Tween? _counts;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Recipe is not { } recipe) return;
        var whole = recipe.OwnedCount == recipe.CardCount;
        GameHelper.SetActive(_wholeLight, whole);
        _ofAllLabel?.Text = whole
            ? GameData.GetLocalizedText("CARDMENU_DECKBBSTOP_WHOLE")
            : GameData.GetLocalizedTextWithFormat("CARDMENU_DECKBBSTOP_OF", recipe.CardCount);
        _counts?.Stop();
        _counts = Tween.Run(this, 0, recipe.OwnedCount, CountSeconds, Ease.OutQuad, owned =>
        {
            _possessionRateValueLabel?.Text = $"{(int)owned}";
            _possessionRateGauge?.Fill = owned / Math.Max(1, recipe.CardCount);
        });
    }

    public override void Reset()
    {
        base.Reset();
        _counts?.Stop();
    }
}

public sealed class UserRecipeEntity : OfferedRecipeEntity
{
    public bool IsOwnRecipe { get; private set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        IsOwnRecipe = Recipe?.IsOwn == true;
    }

    public override void Tick() => WriteVotes();
}

public sealed class RecommendedRecipeEntity : OfferedRecipeEntity;

public sealed class PostRecipeEntity : RecipeEntityBase
{
    [Scene] private SceneObject? _deleteObject;

    public override void Tick()
    {
        WriteVotes();
        GameHelper.SetActive(_deleteObject, Record is PostRecipeRecord { IsDeleteMode: true });
    }
}
