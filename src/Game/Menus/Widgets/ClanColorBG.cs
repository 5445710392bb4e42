namespace Client.Scenes.Menus;

/// <summary>A background in a clan's colours, with sparks in its light.</summary>
public sealed class ClanColorBG : Component
{
    [Scene] public RawImage? BaseImage;
    [Scene] public Emitter[] ThunderParticles = [];

    public void ChangeColor(long clanId)
    {
        if (GameData.ClanTable?[clanId] is not { } clan) return;
        if (BaseImage != null) BaseImage.Color = clan.GalaxyBaseColor.ToColor();
        foreach (var sparks in ThunderParticles)
        {
            sparks.Stop();
            sparks.Color = clan.ThunderColor.ToColor() with { A = sparks.Color.A };
            sparks.Play();
        }
    }

    protected override void OnDestroyed() => (BaseImage, ThunderParticles) = (null, []);
}
