/*
 * Pins the byte format of the asset catalog, its comparison with a download folder, and the
 * conversions between digests and file names. Hex turns readable byte lists into arrays and
 * Catalog builds small catalogs keyed by item name, which the tests hand to AssetCatalogFormatter
 * or AssetCatalog.Diff. The comparison works on real files in a TempFolder that is disposed when
 * the test ends.
 */
using Plinth.AssetBundles;

namespace Sixfold.Shared.Tests;

public class CatalogTests
{
    private static byte[] Hex(string text) => Convert.FromHexString(text.Replace(" ", ""));

    private static AssetCatalog Catalog(params AssetInfo[] items) => new() { Items = items.ToDictionary(i => i.Name) };

    [Fact]
    public void The_file_has_its_known_bytes()
    {
        var catalog = Catalog(new AssetInfo("cards/common", "abc", 300, 0, 0));
        (catalog.Version, catalog.Status) = ("1a", 1);
        Assert.Equal(Hex("a2 31 61 01 91 ac 63 61 72 64 73 2f 63 6f 6d 6d 6f 6e a3 61 62 63 cd 01 2c 00 00"), AssetCatalogFormatter.Serialize(catalog));
        // In the file each byte is XORed with the serialized byte after it, and the last one stays
        // as it is: a2 ^ 31 = 93, then 31 ^ 61 = 50.
        Assert.Equal(Hex("93 50 60 90 3d cf 02 13 16 17 5c 4c 0c 02 00 02 01 cd c2 03 01 ae cc 2d 2c 00 00"), AssetCatalogFormatter.ToFile(catalog));
        Assert.Equal(Hex("a0 90 90"), AssetCatalogFormatter.ToFile(new()));
    }

    [Fact]
    public void All_sizes_of_values_come_back()
    {
        int[] numbers = [0, 127, 128, 255, 256, 65535, 65536, int.MaxValue, -1, -32, -33, -128, -129, -32768, -32769, int.MinValue];
        // The mask varies the length of the names: 0 gives one character, 128 gives 131 and -1
        // gives 513, so length prefixes of different widths occur. The number at the end keeps the
        // names unique, which ToDictionary requires.
        var catalog = Catalog([.. numbers.Select(n => new AssetInfo(new string('n', n & 0x1ff) + n, "h" + n, n, n, n))]);
        catalog[""] = new("", new string('h', 70000), 0, 0, 0);
        var back = AssetCatalogFormatter.FromFile(AssetCatalogFormatter.ToFile(catalog));
        Assert.Equal(catalog.Values.Select(i => (i.Name, i.Hash, i.Size, i.InstallType, i.LoadingType)), back.Values.Select(i => (i.Name, i.Hash, i.Size, i.InstallType, i.LoadingType)));
    }

    [Theory]
    [InlineData("c0 00 90", "typecode is null")]
    [InlineData("a0 00 91 c0", "typecode is null")]
    [InlineData("a0 00 92 a1 61 a1 62 00 00 00 a1 61 a1 62 00 00 00", "same key")]
    [InlineData("a0 00 91 a1 61 a2 2e 2e 00 00 00", "plain file name")]
    [InlineData("a0 00 91 a1 61 a3 43 3a 78 00 00 00", "plain file name")]
    [InlineData("a0 00 91 a1 61 a3 6e 75 6c 00 00 00", "plain file name")]
    [InlineData("a0 00 91 a1 61 a1 62 00 00", "too early")]
    [InlineData("a0 00 dd ff ff ff ff", "unexpected")]
    [InlineData("db ff ff ff ff", "too early")]
    public void Unsound_files_are_refused_and_read_as_empty(string bytes, string message)
    {
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => AssetCatalogFormatter.Deserialize(Hex(bytes))).Message);
        // XorEncode changes the array in place. That gives the bad bytes the form of a real file,
        // so FromFile has to stumble over their content, and it answers with an empty catalog
        // instead of throwing.
        var file = Hex(bytes);
        FileNames.XorEncode(file);
        Assert.True(AssetCatalogFormatter.FromFile(file).IsEmpty);
    }

    [Fact]
    public void A_comparison_lists_what_to_fetch_and_what_to_delete()
    {
        using var downloads = new TempFolder();
        var folder = downloads.Path + "/";
        // Each file is three bytes long. Cut is listed with 4, so it has to be deleted and fetched
        // again although its hash is the same in both catalogs. Empty has size 0 and no file, and
        // still appears in neither list.
        foreach (var name in new[] { "kept", "short", "old", "gone" }) downloads.Write(name, "abc");
        var old = Catalog(new("Same", "kept", 3, 0, 0), new("Cut", "short", 4, 0, 0), new("Changed", "old", 3, 0, 0), new("Removed", "gone", 3, 0, 0), new("Empty", "none", 0, 0, 0));
        var now = Catalog(new("Same", "kept", 3, 0, 0), new("Cut", "short", 4, 0, 0), new("Changed", "new", 3, 0, 0), new("Added", "add", 3, 0, 0), new("Empty", "none", 0, 0, 0));
        List<AssetInfo> add = [], delete = [];
        Assert.True(AssetCatalog.Diff(folder, old, now, add, delete));
        Assert.Equal(["Cut", "Changed", "Added"], add.Select(i => i.Name));
        Assert.Equal(["short", "old", "gone"], delete.Select(i => i.Hash));
        Assert.DoesNotContain(now["Added"], add);
        // Both lists still hold the three entries from before, so a single one in each shows that
        // Diff empties them first.
        Assert.True(AssetCatalog.Diff(folder, old, old, add, delete));
        Assert.Equal(("Cut", "Cut"), (add.Single().Name, delete.Single().Name));
    }

    [Fact]
    public void Names_of_digests_lead_back_to_them()
    {
        var digest = Enumerable.Range(0, 16).Select(i => (byte)(i * 37 + 200)).ToArray();
        // 16 bytes are 128 bits; at six bits per character that takes 22 characters without
        // padding.
        var name = FileNames.ToEncryptedName(digest);
        Assert.True(name.Length == 22 && FileNames.IsPlain(name));
        Assert.Equal(digest, FileNames.ToDecryptedArray(name));
        // A digit left over at the end is ignored: 33 hex digits still give 16 bytes.
        Assert.Equal(digest, FileNames.StringToMd5Hash(FileNames.Md5HashToString(digest) + "f"));
        Assert.Equal(Hex("0a1b"), FileNames.StringToMd5Hash("0a1B"));
        Assert.Throws<FormatException>(() => FileNames.CustomBase64ToArray("a/=="));
    }
}
