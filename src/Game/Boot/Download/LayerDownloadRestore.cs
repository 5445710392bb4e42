namespace Client.Scenes.Title;

/// <summary>Files that were lost or damaged come back. There is nothing new to look at, only how far it is.</summary>
public sealed class LayerDownloadRestore : LayerDownloadBase;
