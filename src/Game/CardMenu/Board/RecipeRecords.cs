using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A recipe on the board.</summary>
public abstract class RecipeRecordBase(ModelRecipe recipe, IllustKit? illustKit) : CircularRecordMenu
{
    public ModelRecipe Recipe { get; private set; } = recipe;
    public IllustKit? IllustKit { get; } = illustKit;

    public void SetRecipe(ModelRecipe recipe) => Recipe = recipe;
    public override void Reset() => Recipe.Reset();
}

/// <summary>Posted by a player.</summary>
public sealed class UserRecipeRecord : RecipeRecordBase
{
    public UserRecipeRecord(ModelRecipe recipe, IllustKit? illustKit) : base(recipe, illustKit) => PrefabKey = nameof(UserRecipeEntity);
}

/// <summary>Recommended.</summary>
public sealed class RecommendedRecipeRecord : RecipeRecordBase
{
    public RecommendedRecipeRecord(ModelRecipe recipe, IllustKit? illustKit) : base(recipe, illustKit) => PrefabKey = nameof(RecommendedRecipeEntity);
}

/// <summary>One of the player's own.</summary>
public sealed class PostRecipeRecord : RecipeRecordBase
{
    public PostRecipeRecord(ModelRecipe recipe, IllustKit? illustKit, bool isDeleteMode)
        : base(recipe, illustKit) => (PrefabKey, IsDeleteMode) = (nameof(PostRecipeEntity), isDeleteMode);

    /// <summary>A tap takes the notice off the board.</summary>
    public bool IsDeleteMode { get; private set; }

    public void SetIsDeleteMode(bool value) => IsDeleteMode = value;
}
