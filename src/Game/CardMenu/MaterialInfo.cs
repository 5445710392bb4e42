namespace Client.Scenes.Menus;

/// <summary>Materials that a card costs or gives.</summary>
public sealed partial class MaterialInfo : Component
{
    /// <summary>Told the material that was tapped.</summary>
    public Action<long>? OnSelectedCallback { get; set; }

    /// <summary>Whether the player has enough of everything.</summary>
    public bool Setup(CraftData? craftData) => NotBuilt.Answer(false);
    public void Setup(MaterializeData? materializeData) => NotBuilt.Answer();
}
