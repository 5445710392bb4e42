using System.Globalization;
using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A film about a card. Packs that may bring the card share it.</summary>
public sealed class MovieInfo(GachaMovieGroupRecord? record)
{
    public GachaMovieGroupRecord? Record { get; } = record;
    /// <summary>The film is in the folder.</summary>
    public bool DownloadFinished { get; set; }

    public long Id => Record?.MovieId ?? 0;
    /// <summary>The card that it shows.</summary>
    public long MovieUnitId => Record?.UnitId ?? 0;
    public string Name => string.Create(CultureInfo.InvariantCulture, $"pack_{Id:D12}.usm");
    public string FilePath => $"{MovieDownloader.DirectoryPath}/{Name}";
    public string DownloadURL => $"{Director.AssetBundleServerRoot}../movies/{Name}";
}
