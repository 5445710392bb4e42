using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A recipe as a bar: its lead unit, name and day.</summary>
public abstract class RecipeEntityBase : CircularEntityMenu
{
    private const int MostVotes = 99999;

    [Scene] private Label? _deckNameLabel, _creationDateLabel, _goodCountLabel;
    [Scene] private Image? _skinBarImage, _deckBarImage, _skinImage, _sleeveImage;
    /// <summary>The lead unit.</summary>
    [Scene] private DeckCardEntity? _fs;

    public new RecipeRecordBase? Record => base.Record as RecipeRecordBase;
    public ModelRecipe? Recipe => Record?.Recipe;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not { } record || Recipe is not { } recipe) return;
        Write(_deckNameLabel, recipe.DeckName);
        Write(_creationDateLabel, $"{recipe.CreationDate:yyyy/MM/dd HH:mm}");
        Show(_skinBarImage, record.SkinBar, native: true);
        if (_skinBarImage != null && record.SkinBar != null) _skinBarImage.Transform.Pivot = record.SkinBar.Pivot;
        Show(_deckBarImage, record.DeckBar);
        Show(_skinImage, record.Skin, native: true);
        Show(_sleeveImage, record.Sleeve);
        _fs?.Setup(GameData.UnitTable?[recipe.FsCardId] is { } lead ? Lead(lead, record) : null);
    }

    public override void Reset()
    {
        base.Reset();
        _fs?.Reset();
    }

    protected void WriteVotes() => Write(_goodCountLabel, $"{Math.Min(Recipe?.GoodCount ?? 0, MostVotes)}");

    protected static void Write(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }

    private static DeckCardRecord Lead(UnitRecord unit, RecipeRecordBase record)
    {
        var card = new ModelCard(unit);
        return new(card, card.Possess, record.IllustKit);
    }

    private static void Show(Image? image, Sprite? sprite, bool native = false)
    {
        if (image == null) return;
        image.Sprite = sprite;
        if (native) image.SetNativeSize();
    }
}

/// <summary>It also tells how much of the deck the player owns.</summary>
public abstract class OfferedRecipeEntity : RecipeEntityBase
{
    [Scene] private Label? _possessionRateValueLabel;
    [Scene] private UIGauge? _possessionRateGauge;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var rate = Recipe?.PossessionRate ?? 0;
        Write(_possessionRateValueLabel, $"{(int)(rate * 100)}%");
        _possessionRateGauge?.SetValue(rate);
    }
}

public sealed class UserRecipeEntity : OfferedRecipeEntity
{
    public bool IsOwnRecipe { get; private set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        IsOwnRecipe = gv.Instance?.MyRecipeList?.Exists(own => own.RecipeId == Recipe?.RecipeId) ?? false;
        WriteVotes();
    }

    public override void Tick() => WriteVotes();
}

public sealed class RecommendedRecipeEntity : OfferedRecipeEntity
{
    [Scene] private Label? _titleLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Recipe?.TitleTag > 0) Write(_titleLabel, Recipe.Title);
    }
}

public sealed class PostRecipeEntity : RecipeEntityBase
{
    [Scene] private SceneObject? _deleteObject;

    public override void Tick()
    {
        WriteVotes();
        GameHelper.SetActive(_deleteObject, Record is PostRecipeRecord { IsDeleteMode: true });
    }
}
