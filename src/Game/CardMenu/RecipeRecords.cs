using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A recipe in a list, with the pictures of its fighter, clan and sleeve. They are borrowed.</summary>
public abstract class RecipeRecordBase(ModelRecipe recipe, Sprite? skinBar, Sprite? deckBar, Sprite? skin, Sprite? sleeve, IllustKit? illustKit) : CircularRecordMenu
{
    public ModelRecipe Recipe { get; private set; } = recipe;
    public Sprite? SkinBar { get; private set; } = skinBar;
    public Sprite? DeckBar { get; private set; } = deckBar;
    public Sprite? Skin { get; private set; } = skin;
    public Sprite? Sleeve { get; private set; } = sleeve;
    public IllustKit? IllustKit { get; private set; } = illustKit;

    public void SetRecipe(ModelRecipe recipe) => Recipe = recipe;

    public override void Reset()
    {
        Recipe.Reset();
        (SkinBar, DeckBar, Skin, Sleeve, IllustKit) = (null, null, null, null, null);
    }
}

/// <summary>Posted by a player.</summary>
public sealed class UserRecipeRecord : RecipeRecordBase
{
    public UserRecipeRecord(ModelRecipe recipe, Sprite? skinBar, Sprite? deckBar, Sprite? skin, Sprite? sleeve, IllustKit? illustKit) : base(recipe, skinBar, deckBar, skin, sleeve, illustKit) =>
        PrefabKey = "UserRecipeEntity";
}

/// <summary>Recommended.</summary>
public sealed class RecommendedRecipeRecord : RecipeRecordBase
{
    public RecommendedRecipeRecord(ModelRecipe recipe, Sprite? skinBar, Sprite? deckBar, Sprite? skin, Sprite? sleeve, IllustKit? illustKit) : base(recipe, skinBar, deckBar, skin, sleeve, illustKit) =>
        PrefabKey = "RecommendedRecipeEntity";
}

/// <summary>One of the player's own.</summary>
public sealed class PostRecipeRecord : RecipeRecordBase
{
    public PostRecipeRecord(ModelRecipe recipe, Sprite? skinBar, Sprite? deckBar, Sprite? skin, Sprite? sleeve, IllustKit? illustKit, bool isDeleteMode) : base(recipe, skinBar, deckBar, skin, sleeve, illustKit) =>
        (PrefabKey, IsDeleteMode) = ("PostRecipeEntity", isDeleteMode);

    /// <summary>A tap takes it off the board.</summary>
    public bool IsDeleteMode { get; private set; }

    public void SetIsDeleteMode(bool value) => IsDeleteMode = value;
}
