using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The album stays chained up until it contains its first story. Then the chain falls, once per installation.</summary>
public sealed partial class LayerHomeMenuList
{
    [Scene] public SceneObject? StoryAlbumLockRoot;
    [Scene] public OverlapIcon? StoryAlbumOverlapIcon;

    private bool IsAlbumLocked => StoryAlbumOverlapIcon?.IsClosedScene == true;

    /// <summary>Whether to request the album again: only if a story's date has passed since the last answer.</summary>
    public static bool NeedStoryAlbumApiRequest()
    {
        if (GameData.GetApiResponse(GameData.ApiKeyOfGetStoryAlbumList) is not { } last) return true;
        bool HasPassed(string date) => Periods.Date(date) is { } start && start > last.ServerTime && start <= Director.CurrentTime;
        return GameData.AlbumDateTable?.Records.Any(album => HasPassed(album.StartDate)) == true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
    }

    private void ShowAlbumLock()
    {
        var open = GameData.GetIsPlayStoryAlbumReleaseEffects();
        GameHelper.SetActive(StoryAlbumLockRoot, !open);
        StoryAlbumOverlapIcon?.Initialize(open ? OverlapIcon.State.Open : OverlapIcon.State.Close);
    }

    /// <summary>The album's chain falls. The answer was read in the background: there is no waiting for it here.</summary>
    private IEnumerator CoReleaseAlbum()
    {
        if (GameData.GetIsPlayStoryAlbumReleaseEffects() || GameData.Answer<GetStoryAlbumListResponse>() is not { StoryAlbumInfoList.Length: > 0 }) yield break;
        GameData.SetIsPlayStoryAlbumReleaseEffects(true);
        if (StoryAlbumOverlapIcon != null) yield return StoryAlbumOverlapIcon.CoFall(StoryAlbumLockRoot);
    }

    private void PushStateAlbumLocked(StateStack s) =>
        LayerMenuDialog.Open(s, this, DialogTexts.ToRead("HOME_MENULIST_STORYALBUM_LOCKED_DIALOG_TITLE", "HOME_MENULIST_STORYALBUM_LOCKED_DIALOG_BODY"));
}
