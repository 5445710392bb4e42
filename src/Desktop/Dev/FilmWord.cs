using System.Collections;
using Sixfold.Engine;

namespace Sixfold.Desktop;

internal static class FilmWord
{
    [ScriptWord("film", "FILE STEP SECONDS: one sheet of pictures at half size, one every STEP seconds, at most 48")]
    private static IEnumerator Film(ScriptPlayer p, ScriptLine line)
    {
        if (p.Shoot == null) yield break;
        var (step, seconds) = (line.Float(1), line.Float(2));
        var pictures = new List<byte[]>();
        for (var at = 0f; at < seconds && pictures.Count < PictureSheet.MostPictures; at += step)
        {
            p.Shooting = true;
            yield return null;
            p.Shooting = false;
            pictures.Add(PictureSheet.Halve(Loop.Host.Graphics.Read(null), Screen.Width, Screen.Height));
            for (var left = step - Clock.RealDelta * 1.5f; left > 0; left -= Clock.RealDelta) yield return null;
        }

        PictureSheet.Save(ScriptCommand.PictureOf(line.Arg(0)), pictures, Screen.Width / 2, Screen.Height / 2);
    }
}
