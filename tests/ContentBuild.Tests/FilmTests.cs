using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Tests;

public sealed class FilmTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Film _film;
    private readonly RawImage _screen;

    /// <summary>Ten pictures in a second, from dark to bright.</summary>
    private static readonly byte[] Bytes = FilmFile.Write(10, [.. Enumerable.Range(0, 10).Select(i =>
    {
        using var picture = new SKBitmap(16, 8);
        picture.Erase(new SKColor((byte)(i * 25), 0, 0));
        return picture.Encode(SKEncodedImageFormat.Jpeg, 95).ToArray();
    })]);

    public FilmTests()
    {
        Loop.Start(new HeadlessHost { Step = 0.05, ContentFolder = _folder });
        File.WriteAllBytes(Path.Combine(_folder, "a.film"), [1, 2, 3, .. Bytes, 4]);
        var o = new SceneObject("film");
        _screen = o.Add<RawImage>();
        _film = o.Add<Film>();
    }

    public void Dispose() => Directory.Delete(_folder, true);

    private void Frames(int count)
    {
        for (; count > 0; count--) Loop.Frame();
    }

    private int Shown => (int)MathF.Round(_screen.Texture!.Pixels[0] / 25f);

    [Fact]
    public void It_loads_plays_and_ends()
    {
        _film.Open("a.film", 3, Bytes.Length);
        Assert.Equal((FilmStatus.Stop, -1), (_film.Status, _film.Frame));
        _film.Prepare();
        Assert.Equal(FilmStatus.DecodingHeader, _film.Status);
        Frames(1);
        Assert.Equal((FilmStatus.Ready, 16, 0), (_film.Status, _screen.Texture!.Width, Shown));
        _film.Play();
        Frames(12);
        Assert.Equal((FilmStatus.Playing, 5, 5), (_film.Status, _film.Frame, Shown));
        _film.Pause(true);
        Frames(10);
        Assert.Equal(5, _film.Frame);
        _film.Pause(false);
        _film.Speed = 2;
        Frames(6);
        Assert.Equal((FilmStatus.PlayEnd, -1), (_film.Status, _film.Frame));
        _film.Release();
        Assert.True(_screen.Texture == null);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped_or_hidden()
    {
        _film.Open(Bytes, Bytes.Length);
        _film.Loop = true;
        _film.Play();
        Frames(1 + 1 + 46);
        Assert.Equal((23, 3), (_film.Frame, Shown));
        _film.Stop();
        Assert.Equal(FilmStatus.Stop, _film.Status);
        _film.Play();
        Frames(3);
        _film.Object.Active = false;
        Assert.Equal(FilmStatus.PlayEnd, _film.Status);
        _film.Play();
        Frames(1);
        Assert.Equal(FilmStatus.PlayEnd, _film.Status);
    }

    /// <summary>Windows stay open for days.</summary>
    [Fact]
    public void A_loop_moves_on_after_ten_days_as_on_the_first()
    {
        _film.Open(Bytes, Bytes.Length);
        _film.Loop = true;
        _film.Play();
        Frames(3);
        Clock.Scale = 8640000;
        Frames(1);
        Clock.Scale = 1;
        var frame = _film.Frame;
        Frames(20);
        Assert.Equal(10, _film.Frame - frame);
    }

    [Theory]
    [InlineData("missing.film", 0, null)]
    [InlineData("a.film", 0, null)]
    [InlineData("a.film", 3, 200)]
    [InlineData("a.film", 3, 100000)]
    public void A_bad_film_ends_in_an_error(string file, int offset, int? size)
    {
        _film.Open(file, offset, size);
        _film.Play();
        Frames(1);
        Assert.Equal(FilmStatus.Error, _film.Status);
    }
}
