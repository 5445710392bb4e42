using Client.Scenes.Menus.ClanEvent;

namespace Client.Scenes.Menus;

/// <summary>The running clan event's draw, beside the packs: it shows players with tokens what these are good for.</summary>
public sealed class UIClanEventBanner : Component
{
    [Scene] private RawImage? _banner;
    /// <summary>The number of draws that the player's tokens pay for.</summary>
    [Scene] private Badge? _drawBadge;

    public void Initialize(EventPictures pictures)
    {
        var held = GameData.ClanEventTable?[EventHelper.GetCurrentHoldClanEventId()];
        GameHelper.SetActive(this, held != null && TutorialConditions.IsSceneOpend(TutorialScene.EventBanner));
        if (held == null || _banner == null) return;
        var picture = GameData.ClanEventBannerTable?.Records.Find(row => row.EventId == held.Id)?.Banner;
        pictures.Show(_banner, $"clanevent/{picture},{picture}");
        _drawBadge?.SetNumber(LayerClanEventTop.GetMostDraws(EventHelper.CreateItemCount(held.TokenId), held.GachaTokenConsumption));
    }
}
