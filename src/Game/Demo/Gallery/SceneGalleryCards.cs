using Client.DataModel.Tables;
using Client.Scripts;
using Plinth.AssetBundles;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Cards from the picture cache: complete ones and, in the last row, simple ones.</summary>
public sealed class SceneGalleryCards : GalleryScene<SceneModel>
{
    private const int WholeCards = 6;

    [Scene] private RawImage[] _cards = [];
    [Scene] private Label[] _powers = [], _names = [];
    private UnitRecord[] _units = [];
    private IllustHandle[] _handles = [];

    protected override void OnDestroyed()
    {
        foreach (var handle in _handles) IllustManager.Kit?.ReleaseHandle(handle);
        base.OnDestroyed();
    }

    protected override IEnumerator CoShow(StateStack s)
    {
        var kit = IllustManager.Kit!;
        _units = [.. (GameData.UnitTable?.Records ?? []).Where(u => AssetBundleManager.ContainsInCatalog(GameData.UnitIdToCardAssetBundleName(u.Id)))
            .DistinctBy(u => u.Id / 10).OrderByDescending(u => u.Rarity).Take(_cards.Length)];
        _handles = [.. _units.Select(u => kit.AllocHandleWithUnitId(u.Id))];
        foreach (var handle in _handles) kit.RequestCardTex(handle);
        while (kit.Tick()) yield return null;
        for (var i = 0; i < _units.Length; i++)
        {
            Show(_cards[i], _units[i], _handles[i], i < WholeCards ? 0 : 1);
            _powers[i].Text = i < WholeCards ? $"{_units[i].Power}" : "";
            _names[i].Text = _units[i].Name;
        }

        TransitionController.SetWaiting(false);
    }

    private static void Show(RawImage card, UnitRecord unit, IllustHandle handle, int form)
    {
        var look = IllustManager.Kit!.RarePresets[unit.Rarity];
        var material = IllustManager.Kit.NewMaterial(look.Materials[unit.Rarity > 3 ? 1 : 0]);
        (material["_RareTex"], material["_MaskTex"], material["_IconTex"]) = (look.Forms[form].Frame, look.Forms[form].Mask, look.Icon);
        (material["_Grade"], material["ENABLE_DRAW_ICON"]) = (unit.Grade + 1, 1);
        (card.Texture, card.Material, card.Object.Active) = (handle.CardTex, material, true);
    }
}
