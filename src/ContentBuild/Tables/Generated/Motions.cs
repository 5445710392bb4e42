using Client.DataModel.Tables;
using Sixfold.ContentBuild.Art;

namespace Sixfold.ContentBuild.Tables;

/// <summary>What figures can do, by the words of stories and talk: a face, a gesture, or "face gesture". The numbers are in content/motion/figures.</summary>
public static class Motions
{
    public static readonly Dictionary<string, int> Gestures =
        new() { ["wave"] = 21, ["bow"] = 22, ["point"] = 23, ["shrug"] = 24, ["raise"] = 25, ["hold"] = 26 };

    public static void Add(Rows rows, string content)
    {
        var faces = Faces(content);
        var all = faces.Concat(Gestures)
            .Concat(faces.SelectMany(f => Gestures.Select(g => new KeyValuePair<string, int>($"{f.Key} {g.Key}", g.Value * 100 + f.Value)))).ToArray();
        foreach (var skin in rows.Of<CharacterSkinRecord>().ToArray())
            foreach (var (name, number) in all)
                rows.Add(new Puppet2DMotionRecord
                {
                    Id = $"{skin.Id}_{name}",
                    CharacterSkinId = skin.Id,
                    CharacterName = skin.CharacterVoiceId,
                    ScriptName = name,
                    MotionId = number,
                }, rows.PlaceOf(skin));
        // Faces in a frame have no body that could wave.
        foreach (var (name, number) in faces)
            rows.Add(new Puppet2DMotionRecord { Id = "face_" + name, CharacterName = "FacialSkin", ScriptName = name, MotionId = number }, Place.Program);
    }

    /// <summary>Faces that last: a blink doesn't.</summary>
    public static Dictionary<string, int> Faces(string content) =>
        File.Exists(Path.Combine(content, "art", "fighters.art"))
            ? new ArtBook(content, [Path.Combine("art", "fighters.art")]).Expressions.Values.Where(e => e.Number > 0).ToDictionary(e => e.Name, e => e.Number)
            : [];
}
