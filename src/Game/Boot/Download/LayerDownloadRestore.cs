namespace Client.Scenes.Title;

/// <summary>Restores files that were lost or damaged. There is nothing new to look at, only the progress.</summary>
public sealed class LayerDownloadRestore : LayerDownloadBase;
