using Client.Scenes.Menus;

namespace Sixfold.Game.Framework.Tests.Assets;

public class MovieTests
{
    [Fact]
    public void The_folder_of_films_holds_what_is_on_sale_and_nothing_else()
    {
        _ = new Downloads();
        MovieInfo[] onSale = [new(new() { MovieId = 123 }), new(new() { MovieId = 124 })];
        Assert.Equal(MovieDownloader.DirectoryPath + "/pack_000000000123.usm", onSale[0].FilePath);
        var stray = MovieDownloader.DirectoryPath + "/pack_000000000001.usm";
        Files.Write(onSale[0].FilePath, [1]);
        Files.Write(stray, [1]);

        var downloader = new SceneObject("films").Add<MovieDownloader>();
        downloader.Setup(onSale);
        Assert.Equal((true, false, false), (onSale[0].DownloadFinished, onSale[1].DownloadFinished, File.Exists(stray)));
        Assert.Equal([onSale[1]], downloader.DownloadMovieInfos);

        Files.Write(onSale[1].FilePath, [1]);
        downloader.Setup(onSale);
        Assert.False(downloader.NeedsDownload);
    }
}
