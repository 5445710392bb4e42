namespace Sixfold.Shared;

/// <summary>Files made of blocks: a line at the left edge opens one, indented lines belong to it.</summary>
internal static class SourceText
{
    /// <summary>Passes on each line without its comment, which begins with "# ". A bad line is reported, and reading continues.</summary>
    public static void Read(string file, string text, Action<Mistake> report, Action<int, string> take)
    {
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split("# ", 2)[0].TrimEnd();
            if (line.Trim() is "" or "#") continue;
            try
            {
                take(number, line);
            }
            catch (SourceFault fault)
            {
                report(new(file, number, fault));
            }
        }
    }
}
