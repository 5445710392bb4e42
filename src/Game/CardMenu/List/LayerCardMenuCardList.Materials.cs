namespace Client.Scenes.Menus;

/// <summary>The materials for crafting: the scraps that every clan uses, and the chosen clan's own materials.</summary>
public sealed partial class LayerCardMenuCardList
{
    private const long Scraps = 200000000, FirstOfClan = 200002000, NextOfClan = 1000, NextClan = 10000;
    /// <summary>Materials up to this one belong to no clan. One that the player has never had shows a dash; a clan's own material shows 0.</summary>
    private const long LastOfEverybody = 200004000;
    private const int MostShown = 9999;

    [Scene] private Image[] _materialIconImages = [];
    [Scene] private Label[] _materialCountLabels = [];

    private long MaterialAt(int place) =>
        place == 0 ? Scraps : FirstOfClan + (CurrentSelectedClanId is 0 or DeckRules.AnyClan ? 0 : CurrentSelectedClanId * NextClan) + (place - 1) * NextOfClan;

    private void UpdateMaterialList_()
    {
        for (var i = 0; i < _materialIconImages.Length; i++)
        {
            var owned = Server.Common.gv.Instance?.UserMaterialList?.Find(own => own.MaterialId == MaterialAt(i))?.Count;
            _materialIconImages[i].Sprite = Model!.SpritePool.GetItemIconSprite(MaterialAt(i));
            _materialCountLabels[i].Text = owned > MostShown ? $"{MostShown:N0}+"
                : owned is { } count ? $"{count:N0}"
                : MaterialAt(i) > LastOfEverybody ? "0"
                : "–";
        }
    }
}
