namespace Client.Scenes.Menus;

/// <summary>The materials that a card costs, beside what the player has of them, or those that it yields.</summary>
public sealed class MaterialInfo : Component
{
    // One of each for every material.
    [Scene] private SceneObject[] _itemIcons = [];
    [Scene] private Image[] _itemIconImages = [];
    [Scene] private Label[] _requiredMaterialCountLabels = [], _possessionMaterialCountLabels = [];
    [Scene] public Color EnoughColor = Color.White, ShortColor = new(1, 0, 0);

    public CraftData? CraftData { get; private set; }
    public MaterializeData? MaterializeData { get; private set; }
    /// <summary>Called with the material that was tapped.</summary>
    public Action<long>? OnSelectedCallback { get; set; }

    /// <summary>Shows a cost, and returns whether the player has enough of everything.</summary>
    /// <param name="craftData">Null: the same cost again.</param>
    public bool Setup(CraftData? craftData)
    {
        CraftData = craftData ?? CraftData;
        Clear();
        if (CraftData == null) return false;
        var enough = true;
        foreach (var (i, material) in CraftData.RequiredMaterials.Index())
        {
            var owned = MaterialHelper.GetPossessedCount(material.ItemId);
            var isShort = owned < material.RequiredCount;
            enough &= !isShort;
            var has = GameData.GetLocalizedText("CARDMENU_MATERIAL_OWNED", owned);
            Show(i, material.ItemIcon, $"{material.RequiredCount:N0}", has, isShort ? ShortColor : EnoughColor);
        }

        return enough;
    }

    public void Setup(MaterializeData? materializeData)
    {
        if (materializeData == null) return;
        MaterializeData = materializeData;
        Clear();
        foreach (var (i, material) in materializeData.ReturnMaterials.Index())
            if (material.Count > 0) Show(i, material.ItemIcon, $"{material.Count}", "", EnoughColor);
    }

    [SceneCall]
    private void OnSelectedMaterial(int place) =>
        OnSelectedCallback?.Invoke(CraftData?.RequiredMaterials.SafeGetElementAt(place)?.ItemId
            ?? MaterializeData?.ReturnMaterials.SafeGetElementAt(place)?.ItemId ?? 0);

    private void Clear()
    {
        foreach (var place in _itemIcons) GameHelper.SetActive(place, false);
    }

    private void Show(int place, Sprite? icon, string wanted, string owned, Color color)
    {
        if (_itemIconImages.SafeGetElementAt(place) is var image && image != null) image.Sprite = icon;
        Write(_requiredMaterialCountLabels.SafeGetElementAt(place), wanted, color);
        Write(_possessionMaterialCountLabels.SafeGetElementAt(place), owned, color);
        GameHelper.SetActive(_itemIcons.SafeGetElementAt(place), true);
    }

    private static void Write(Label? label, string text, Color color)
    {
        if (label != null) (label.Text, label.Color) = (text, color);
    }
}
