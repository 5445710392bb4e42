using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What players watch during the very first download: two places fold up, and their inhabitants step out.
/// It is fetched before anything else, so it is small, and no catalogue lists it.
/// </summary>
public sealed class FirstFilm() : Painting("Art/Stories/PlaceSheets.cs", "Art/Stories/CardFilm.cs", "../Engine/Film/FilmFile.cs")
{
    private const int Width = 540, Height = 958;

    private static readonly CardArt[] Cast = [new(1, "first", "foxcrown", "stand", "oldtown", 4), new(2, "second", "otter", "stand", "bellbay", 4)];

    public override IEnumerable<Unit> Units(string content) => [new("first film")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        var (book, frames) = (new ArtBook(content), new List<byte[]>());
        foreach (var card in Cast)
        {
            using var film = new CardFilm(book, card, Width, Height);
            frames.AddRange(film.Frames());
        }

        pack.File(Packing.Downloads + "download_op.usm", FilmFile.Write(CardFilm.Rate, [.. frames]));
    }
}
