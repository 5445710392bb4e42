using System.Security.Cryptography;
using System.Text;
using LzssAlgorithm;

namespace Sixfold.Tests.Fight;

/// <summary>Stored fights are read by later versions: the packed bytes must never change.</summary>
public class LzssTests
{
    [Theory]
    [InlineData("", "00000000")]
    [InlineData("abc", "0300000007616263")]
    [InlineData("aaaaaaaaaaaaaaaaaaaa", "1400000007616161000000030005")]
    [InlineData("""{"A":[0,0,0,0],"B":[0,0,0,0]}""", "1d000000ff7b2241223a5b302c7b302c00605d2c22420038017d")]
    public void Short_texts_pack_to_known_bytes(string text, string packed)
    {
        var bytes = Lzss.Encode(Encoding.ASCII.GetBytes(text));
        Assert.Equal(packed, Convert.ToHexStringLower(bytes));
        Assert.Equal(text, Encoding.ASCII.GetString(Lzss.Decode(bytes)!));
    }

    /// <summary>Digests of the output of the format's plain, slow search.</summary>
    [Theory]
    [InlineData(1, 58, "18de4a561192fa67115bc848afeaac05")]
    [InlineData(40, 403, "42a19606f653e8165ca0c4cda2e82da3")]
    [InlineData(400, 2924, "e37d5dcc90e8cbe720f56667ed6f23a0")]
    public void Long_texts_pack_to_known_bytes(int units, int length, string digest)
    {
        var text = Encoding.ASCII.GetBytes(string.Join(',', Units().Take(units)));
        var bytes = Lzss.Encode(text);
        Assert.Equal((length, digest), (bytes.Length, Convert.ToHexStringLower(MD5.HashData(bytes))));
        Assert.Equal(text, Lzss.Decode(bytes));
    }

    /// <summary>In files the length is left out.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(200)]
    public void A_file_packs_to_a_file(int words)
    {
        using var folder = new TempFolder();
        var text = string.Concat(Enumerable.Repeat("abc", words));
        var (plain, packed, back) = (folder.Write("plain", text), Path.Combine(folder.Path, "packed"), Path.Combine(folder.Path, "back"));
        Lzss.Encode(plain, packed);
        Assert.Equal(Lzss.Encode(Encoding.ASCII.GetBytes(text))[4..], File.ReadAllBytes(packed));
        Lzss.Decode(packed, back);
        Assert.Equal(text, File.ReadAllText(back));
    }

    [Fact]
    public void Damaged_bytes_end_or_fail_at_once()
    {
        Assert.Null(Lzss.Decode([1, 2, 3]));
        Assert.Equal([0x41, 0], Lzss.Decode([2, 0, 0, 0, 1, 0x41])!);
        Assert.Equal([0, 0, 0], Lzss.Decode([3, 0, 0, 0, 0, 0, 0])!);
        Assert.Throws<InvalidDataException>(() => Lzss.Decode([2, 0, 0, 0, 0, 0, 0]));
        Assert.Throws<InvalidDataException>(() => Lzss.Decode([0, 0, 0, 0x40, 1, 0x41]));
    }

    private static IEnumerable<string> Units()
    {
        string[] zones = ["Library", "Hand", "Drop"];
        for (long x = 1; ;)
        {
            x = (x * 1103515245 + 12345) & 0x7fffffff;
            yield return $$"""{"Id":{{x >> 20}},"ZoneId":"{{zones[(x >> 10) % 3]}}","Power":[0,0,{{(x >> 16) % 7 * 1000}},0]}""";
        }
    }
}
