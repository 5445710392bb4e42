/*
 * Checks the file helper against real folders on disk: name checks, guarded deletes, copies and
 * moves, partial writes, and LZMA packing. xUnit makes a new instance for each case, so the
 * constructor gives each one a freshly started headless host with its data folder, plus a second
 * folder outside it. Dispose then deletes both, with whatever the case left there.
 */
namespace Sixfold.Game.Framework.Tests;

public sealed class FileTests : IDisposable
{
    private readonly string _data, _outside = Directory.CreateTempSubdirectory("outside-").FullName;

    public FileTests()
    {
        var host = new HeadlessHost();
        Loop.Start(host);
        _data = host.DataFolder;
    }

    public void Dispose()
    {
        Directory.Delete(_data, true);
        Directory.Delete(_outside, true);
    }

    [Theory]
    [InlineData("2nd turn (1)", true)]
    [InlineData("決勝.a", true)]
    [InlineData("", false)]
    [InlineData("..", false)]
    [InlineData("../a", false)]
    [InlineData(@"a\b", false)]
    [InlineData("C:a", false)]
    [InlineData("a\nb", false)]
    public void A_file_name_leads_nowhere(string name, bool fits) => Assert.Equal(fits, FileHelper.IsFileName(name));

    [Fact]
    public void Safe_calls_stay_in_the_games_folder()
    {
        // "around" begins with the data folder but climbs out through "..", and "sister" merely
        // continues the folder's name with a 2, so comparing raw path prefixes would let both
        // pass.
        string inside = _data + "/x/a", outside = _outside + "/b", around = _data + "/../" + Path.GetFileName(_outside) + "/b", sister = _data + "2/c";
        FileHelper.WriteText(inside, "in");
        FileHelper.WriteText(outside, "out");
        Assert.Equal((false, false, false, false), (FileHelper.SafeDeleteFile(outside), FileHelper.SafeDeleteFile(around), FileHelper.SafeCopyFile(inside, outside), FileHelper.IsPersistentDataFile(sister)));
        Assert.Equal("out", FileHelper.ReadText(outside));
        // The destination decides: a move from outside into the folder is allowed, and it replaces
        // the "in" already there.
        Assert.True(FileHelper.SafeMoveFile(outside, inside));
        Assert.Equal(("out", false), (FileHelper.ReadText(inside), FileHelper.ExistsFileAt(outside)));
        // The move above took the source away, so both calls throw instead of returning false.
        Assert.Throws<FileNotFoundException>(() => FileHelper.SafeCopyFile(outside, inside));
        Assert.Throws<FileNotFoundException>(() => FileHelper.SafeMoveFile(outside, inside));
        Assert.Equal("out", FileHelper.ReadText(inside)); // a failure leaves the old file intact
        Assert.True(FileHelper.SafeDeleteDirectory(_data + "/x", true));
        Assert.Equal((null, 0), (FileHelper.ReadBytes(inside), FileHelper.GetSize(inside)));
    }

    [Fact]
    public void Writes_and_verifies()
    {
        var path = _data + "/a";
        // The count of 2 cuts the array short, so the 3 isn't written.
        FileHelper.WriteBytes(path, [1, 2, 3], 2);
        Assert.Equal((2, true, false, false), (FileHelper.GetSize(path), FileHelper.Verify(path, [1, 2]), FileHelper.Verify(path, [1, 3]), FileHelper.Verify(path, (byte[]?)null)));
    }

    [Fact]
    public void Packs_with_lzma()
    {
        var source = Enumerable.Range(0, 5000).Select(i => (byte)(i / 7)).ToArray();
        var packed = FileHelper.EncodeLZMA(source, 1 << 20);
        // Bytes 5 to 8 are the low half of the header's little-endian length: 5000 is 0x1388,
        // hence 88 13 00 00.
        Assert.Equal([0x88, 0x13, 0, 0], packed[5..9]);
        Assert.Equal(source, FileHelper.DecodeLZMA(packed));
        packed[8] = 0x7f; // claims two gigabytes
        Assert.ThrowsAny<Exception>(() => FileHelper.DecodeLZMA(packed));
    }
}
