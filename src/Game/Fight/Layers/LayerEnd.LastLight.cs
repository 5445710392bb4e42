using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The light that decides a fight burns alone in the dark and goes out; then its lead unit folds up and falls. Nothing else moves.</summary>
public sealed partial class LayerEnd
{
    private const float Haste = 8;

    [Scene] public Animator? LastLight;
    /// <summary>The loser's row, with only its last light burning.</summary>
    [Scene] public RawImage? Row;
    /// <summary>The flame, over the last place of the row.</summary>
    [Scene] public Transform? Flame;
    [Scene] public RawImage[] LeadImage = [];

    private IEnumerator CoLastLight(PlayerContext loser)
    {
        if (LastLight == null || Row == null) yield break;
        Row.Texture = loser.DamagePanel?.FrameImage?.Texture;
        var slot = Row.Transform.Size.Y;
        Row.Transform.Resize(slot * loser.MaxDamage, slot);
        Row.OwnMaterial[UIDamagePanel.KeyOfMatOffset] = 3f;
        Row.OwnMaterial[UIDamagePanel.KeyOfMatAlpha] = new Color(1, 1, 1, 1);
        LeaveBurning(loser, 1);
        if (Flame != null) Flame.AnchoredPosition = new(slot * (loser.MaxDamage - 1) / 2, 0, 0);
        var lead = loser.SpearheadUnit;
        foreach (var image in LeadImage)
        {
            image.Texture = lead == null ? null : Model!.GetBodyTextureWithUnitId(lead.Id);
            image.Enabled = image.Texture != null;
        }

        GameHelper.SetActive(BGMask, false);
        GameHelper.SetActive(LastLight, true);
        SoundManager.PlayFight("last_light");
        LastLight.Set("falls", HasWon);
        LastLight.Set("goesOut", true);
        for (var struck = false; !LastLight.State.Is("Dark"); struck |= LastLight.State.Is("Falls"))
        {
            if (!struck && LastLight.State.Is("Falls")) SoundManager.PlayFight("damage_player");
            if (TouchDispatcher.IsTouchBegan) LastLight.Speed = Haste;
            yield return null;
        }
    }

    [SceneCall] private void OnLightOut() => LeaveBurning(LosePlayer!, 0);

    private void LeaveBurning(PlayerContext loser, int lights) => Row!.OwnMaterial[UIDamagePanel.KeyOfMatCount] = (float)(loser.MaxDamage - lights);
}
