namespace Sixfold.Tests.Fight.Board;

public class BoardTests
{
    [Fact]
    public void Touched_cards_tell_their_names() => new Stage().Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts/board.txt")), "board.txt");
}
