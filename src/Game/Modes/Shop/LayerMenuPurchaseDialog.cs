using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>What the player has, what a purchase costs, and what is left afterwards: one row for each currency.</summary>
public sealed class LayerMenuPurchaseDialog : LayerMenuDialogBase
{
    [Scene] private SceneObject[] _objectsRoots = [], _useObjectRoots = [];
    [Scene] private Label[] _currentCountNumbers = [], _useCountNumbers = [], _nextCountNumbers = [];
    [Scene] private Image[] _useIconImages = [], _currencyIconImages1 = [], _currencyIconImages2 = [], _currencyIconImages3 = [];
    [Scene] private Label? _useObjectTitleLabel;

    public Color[] NextCountNumbersDefaultColors { get; private set; } = [];

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="preset">Has the text, and the caption of the price.</param>
    /// <param name="title">The values for {0}, {1} … in the title.</param>
    /// <param name="purchases">A row each.</param>
    public static Answer Open(StateStack s, IOpener from, DialogPresetRecord preset, object?[] title, List<PurchaseData> purchases) =>
        WayIn.Dialog<LayerMenuPurchaseDialog>(
            s, from, "Menus_PurchaseDialog", GameData.Counted(string.Format(preset.Caption, title)), preset.Descriptions[0], preset.Descriptions[1],
            purchases, (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, from.Opener.Model!.SpritePool, preset.ShownButtons);

    /// <param name="argv">
    /// Answer, camera, title, text, the caption of the price, the rows, the buttons of the back key and the cross, icons, the buttons' texts.
    /// </param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = Broken(given[3]);
        _useObjectTitleLabel?.Text = Broken(given[4]);
        foreach (var half in _objectsRoots.Concat(_useObjectRoots)) GameHelper.SetActive(half, false);
        var purchases = (List<PurchaseData>)given[5]!;
        for (var i = 0; i < purchases.Count && i < _objectsRoots.Length; i++) Show(i, purchases[i], (SpritePool)given[8]!);
        (BackKeyId, CloseId) = ((DialogButtonId)given[6]!, (DialogButtonId)given[7]!);
        SetButton((string[])given[9]!);
        Open();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        NextCountNumbersDefaultColors = [.. _nextCountNumbers.Select(number => number.Color)];
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var icons in (Image[][])[_useIconImages, _currencyIconImages1, _currencyIconImages2, _currencyIconImages3])
            ResourceHelper.ReleaseUGuiImages(icons);
    }

    private void Show(int row, PurchaseData purchase, SpritePool sprites)
    {
        GameHelper.SetActive(_objectsRoots[row], true);
        GameHelper.SetActive(_useObjectRoots.ElementAtOrDefault(row), true);
        var icon = sprites.GetItemIconSprite(purchase.RequiredItemId);
        var icons = row switch { 0 => _currencyIconImages1, 1 => _currencyIconImages2, 2 => _currencyIconImages3, _ => [] };
        foreach (var image in _useIconImages.Skip(row).Take(1).Concat(icons)) image.Sprite = icon;

        var held = GameData.GetItemPossessionCount(purchase.RequiredItemId, (int)purchase.RequiredItemType);
        var left = held - purchase.RequiredBuyAmount;
        _currentCountNumbers[row].Text = $"{held:N0}";
        _useCountNumbers[row].Text = $"{purchase.RequiredBuyAmount:N0}";
        _nextCountNumbers[row].Text = $"{left:N0}";
        _nextCountNumbers[row].Color = left < 0 ? MenuDefines.LabelWarningColor : NextCountNumbersDefaultColors[row];
    }

    private static string Broken(object? text) => ((string?)text ?? "").Replace("\\n", "\n");
}
