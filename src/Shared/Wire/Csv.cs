using System.Text;

namespace Sixfold.Shared;

/// <summary>Lines of cells, separated by commas. A cell in quotes may contain commas, and quotes written twice. Lines that begin with # are comments.</summary>
public static class Csv
{
    public static IEnumerable<(int Line, string[] Cells)> Read(string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n').Select(l => l.TrimEnd('\r')))
        {
            number++;
            if (line.Trim().Length > 0 && line[0] != '#') yield return (number, Split(line));
        }
    }

    private static string[] Split(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] == '"' && quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[i++]);
            else if (line[i] == '"') quoted = !quoted;
            else if (line[i] == ',' && !quoted)
            {
                cells.Add(cell.ToString().Trim());
                cell.Clear();
            }
            else cell.Append(line[i]);
        }

        return [.. cells, cell.ToString().Trim()];
    }
}
