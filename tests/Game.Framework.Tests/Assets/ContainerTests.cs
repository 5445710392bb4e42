/*
 * Checks that the compressor of asset bundles gives files back unchanged, stores repeated runs
 * once and rejects damaged input. Each test writes a file into its own temporary folder,
 * compresses or unpacks it there and compares bytes or lengths. Object builds the test data:
 * stored objects that share a long run of bytes but differ before and after it.
 */
using Plinth.AssetBundles;

namespace Sixfold.Game.Framework.Tests.Assets;

public sealed class ContainerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-").FullName + "/";

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>An object as stored in a file: its name with its length, then its data.</summary>
    private static byte[] Object(string name, int same, byte last) =>
        [.. BitConverter.GetBytes(name.Length), .. System.Text.Encoding.ASCII.GetBytes(name), .. Enumerable.Range(0, same).Select(i => (byte)(i * 7)), last, last];

    [Theory]
    [InlineData(CompressMode.Raw)]
    [InlineData(CompressMode.Deflate)]
    [InlineData(CompressMode.LZMA)]
    public void Files_come_back_byte_for_byte(CompressMode mode)
    {
        byte[][] files =
        [
            [], [1, 2, 3], [.. Object("one", 300, 1), .. Object("two", 200, 2), .. Object("three", 300, 3), .. Object("one", 250, 4)],
        ];
        foreach (var file in files)
        {
            File.WriteAllBytes(_folder + "a", file);
            // The first name has a folder and an extension, while the object in the file is called
            // just "one".
            AssetBundleCompressor.Compress(_folder + "a", ["x/one.png", "two", "three"], _folder + "b", mode);
            AssetBundleCompressor.Decompress(_folder + "b", _folder + "c");
            Assert.Equal(file, File.ReadAllBytes(_folder + "c"));
            Assert.Equal([(byte)mode, 0, 0xee, 0x99], File.ReadAllBytes(_folder + "b")[..4]);
        }
    }

    /// <summary>A copy costs 8 bytes and another literal block 4.</summary>
    [Theory]
    [InlineData(15, 0)]
    [InlineData(16, 16 - 8 - 4)]
    [InlineData(100, 100 - 8 - 4)]
    public void Runs_from_16_bytes_on_are_stored_once(int same, int saved)
    {
        byte[] file = [.. Object("one", same, 1), .. Object("two", same, 2)];
        File.WriteAllBytes(_folder + "a", file);
        AssetBundleCompressor.Compress(_folder + "a", ["one", "two"], _folder + "b", CompressMode.Raw);
        // Without a shared run the output is 12 bytes longer than the input. For 16 equal bytes
        // the file has 50 and the output 50 + 12 - 4 = 58; 15 would save 3, but runs that short
        // aren't replaced.
        Assert.Equal(8 + 4 + file.Length - saved, new FileInfo(_folder + "b").Length);
    }

    [Theory]
    [InlineData("00 00 EE 98 01 00 00 00 01 00 00 00 05")] // wrong signature
    [InlineData("00 00 EE 99 01 00 00 00 FF FF FF 7F 05")] // longer than declared
    [InlineData("00 00 EE 99 FF FF FF 7F FF FF FF 7F 05")] // truncated
    [InlineData("00 00 EE 99 04 00 00 00 04 00 00 80 00 00 00 00")] // copies from before the start
    [InlineData("00 00 EE 99 02 00 00 00 01 00 00 00 05")] // one byte is missing
    public void Damaged_files_leave_the_old_one(string hex)
    {
        // Convert.FromHexString accepts no spaces, so they are taken out first.
        File.WriteAllBytes(_folder + "b", Convert.FromHexString(hex.Replace(" ", "")));
        File.WriteAllText(_folder + "c", "old");
        Assert.Throws<InvalidDataException>(() => AssetBundleCompressor.Decompress(_folder + "b", _folder + "c"));
        // The target may be replaced only once the whole input has proved good, because some of
        // the damage shows up late.
        Assert.Equal("old", File.ReadAllText(_folder + "c"));
    }
}
