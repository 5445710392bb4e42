using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The reason to buy a pack, in films of four seconds: a card's place folds up, and the card, one of the rarest, steps out of the light.
/// The market fetches these files by itself, "movies/pack_" and the card's number, so they add nothing to the first download.
/// </summary>
public sealed class PackFilms() : Painting("Art/Stories/PlaceSheets.cs", "Art/Stories/CardFilm.cs", "../Engine/Film/FilmFile.cs")
{
    private const int Width = 456, Height = 288, Rarest = 4;

    public override IEnumerable<Unit> Units(string content) =>
        CardArt.ReadAll(content).Values.Where(card => card.Rarity == Rarest).Select(card => new Unit($"film {card.Id} {card.Figure} {card.Scene} {card.Name}"));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var words = unit.Name.Split(' ', 5);
        var card = new CardArt(long.Parse(words[1], CultureInfo.InvariantCulture), words[4], words[2], "stand", words[3], Rarest);
        using var film = new CardFilm(new(content), card, Width, Height);
        pack.File(string.Create(CultureInfo.InvariantCulture, $"movies/pack_{card.Illustration:D12}.usm"), FilmFile.Write(CardFilm.Rate, [.. film.Frames()]));
    }
}
