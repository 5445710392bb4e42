using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Tests.Fight.Board;

/// <summary>A position on the board with pictures, cameras and motions.</summary>
internal sealed class BoardStage
{
    private readonly SceneGalleryBoard _board;

    public BoardStage(string position)
    {
        Stage.Play("begin Lobby\nopen BootUp\nuntil Screen/Again usable");
        SceneGalleryBoard.Position = position;
        Stage.Play("open Gallery_Board\nuntil P1/S shows\nwait 1.5");
        _board = World.Find<SceneGalleryBoard>()!;
        // Their pictures are loaded from disk, which takes no game time.
        Until("the figures stand", () => World.FindAll<Substance>().TrueForAll(figure => figure.Ratio >= 1));
    }

    public Stage Stage { get; } = new();
    public ModelFight Model => _board.Model!;
    public PlayerContext P1 => Model.Context.P1;
    public PlayerContext P2 => Model.Context.P2;

    /// <param name="name">Named in the failure if it doesn't end.</param>
    /// <param name="command">The command to run.</param>
    /// <param name="watch">Called in each frame until the end.</param>
    public void Run(string name, ICommand command, Action? watch = null)
    {
        _board.Play(command);
        Until(name, () =>
        {
            watch?.Invoke();
            return _board.IsDone;
        });
        Stage.Frames(30);
    }

    private void Until(string name, Func<bool> isDone)
    {
        for (var frames = 0; !isDone(); frames++)
        {
            Assert.True(frames < 900, $"{name}: not yet");
            Stage.Frames();
        }
    }
}
