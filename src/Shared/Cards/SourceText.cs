namespace Sixfold.Shared;

/// <summary>Files of blocks: what begins at the left edge opens one, indented lines belong to it.</summary>
internal static class SourceText
{
    /// <summary>Hands over each line without its remark, which begins with "# ". A bad line is reported, and reading goes on.</summary>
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
