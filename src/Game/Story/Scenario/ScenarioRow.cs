using System.Globalization;

namespace Scenario;

/// <summary>A row of a book, and its position there.</summary>
public sealed class ScenarioRow(string[] cells, string book, int number)
{
    public string[] Cells => cells;
    public string this[Cell cell] => cells.ElementAtOrDefault((int)cell) ?? "";

    public float Number(Cell cell, float otherwise) => float.TryParse(this[cell], CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public string ToErrorString(string text) => $"{book}:{number}: {text}";
}
