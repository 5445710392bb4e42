namespace Client.Scenes.Fight;

/// <summary>Asks for cards of a pile. A few are in one line, many in two.</summary>
public sealed class LayerChooseZoneCard : LayerChooseCardBase
{
    private const int SingleBorderCount = 10;
    private const float CardDeformSizeBySingle = 0.68f, CardDeformSizeByGrid = 0.6f;

    [Scene] public ScrollArea? Single, Grid;
    [Scene] public Image? DeckImage, SoulImage, DamageImage, DropImage;

    public UnitContext[] Units { get; private set; } = [];
    protected override UnitInfoMode InfoMode => UnitInfoMode.MenuZone;

    public void Setup(UnitContext[] units, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability)
    {
        Units = units;
        Setup(isSelectable, autoResolver, onChosen, onCancel, caption, maxCount, adoption, ability);
    }

    protected override void Open()
    {
        var isMany = Units.Length >= SingleBorderCount;
        GameHelper.SetActive(Single, !isMany);
        GameHelper.SetActive(Grid, isMany);
        var area = isMany ? Grid : Single;
        foreach (var unit in Units)
        {
            var card = Copies.NewCardIs2DAddCopy(unit, area?.Content);
            card?.SetForm(CardForm.Complete, apply: false);
            card?.DispTotalPower(true);
        }

        CardRow.Lay(area, Copies.CopyCards, isMany ? CardDeformSizeByGrid : CardDeformSizeBySingle, isMany ? 2 : 1);
        // Cards of several piles show the sign of the last one.
        ShowZoneImage(Units.Where(UnitContext.IsValid).Select(unit => unit.ZoneId).DefaultIfEmpty().Max());
    }

    private void ShowZoneImage(ZoneId zone)
    {
        foreach (var (id, image) in new[] { (ZoneId.Library, DeckImage), (ZoneId.Soul, SoulImage), (ZoneId.Damage, DamageImage), (ZoneId.Drop, DropImage) }) GameHelper.SetActive(image, id == zone);
    }
}
