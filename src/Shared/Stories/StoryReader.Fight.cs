using System.Globalization;

namespace Sixfold.Shared;

/// <summary>Between an episode's parts its opponent fights, and speaks: <c>@fight hurt 3</c>, with the words below it.</summary>
public sealed partial class StoryReader
{
    private static readonly string[] Moments = [.. Enum.GetNames<FightMoment>().Select(name => name.ToLowerInvariant())];

    private FightTalk? _talk;

    private void Fight(string rest)
    {
        var words = rest.Split(' ');
        var when = (FightMoment)Array.IndexOf(Moments, Known(words[0], Moments, "moment of a fight"));
        if (_story!.Kind != StoryKind.Main) throw new SourceFault("only an episode of the main story has a fight");
        if (_story.Talks.Exists(talk => talk.When == when)) throw new SourceFault($"'@fight {words[0]}' is there already: each moment has one talk");
        var gone = words.Length > 1 && int.TryParse(words[1], CultureInfo.InvariantCulture, out var number) ? number : 0;
        if ((when == FightMoment.Hurt) != gone > 0 || words.Length > 2)
            throw new SourceFault("'@fight hurt 3' comes with his third lost light; the other moments have no number");
        _story.Talks.Add(_talk = new(_number, when, gone));
    }

    /// <summary>A talk is one breath: nobody reads more while cards fly.</summary>
    private bool IsWrong(FightTalk talk, Action<Mistake> report)
    {
        var fault = talk.Lines is not [{ Deed: StoryDeed.Say, Speakers.Length: 1 } line] ? "in a fight somebody says one thing: 'Bram: Not too quick, {name}.'"
            : !_words.Faces.Contains(line.Motion) ? "a portrait has a face and no arms: '(surprise)'"
            : !_words.FitsInFight(line.Text) ? "this is too long for a fight's bubble: it has three lines" : null;
        if (fault != null) report(new(_file, talk.Number, new(fault)));
        return fault != null;
    }
}
