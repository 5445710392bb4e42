namespace Client.Scenes.Title;

/// <summary>The download of new or missing files. Meanwhile there are cards to look at.</summary>
public sealed class LayerDownloadAdditional : LayerDownloadBase
{
    [Scene] public DownloadAdditionalTipsController? TipsController;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        TipsController?.Begin(versionChanged: (bool)argv![2]!);
    }
}
