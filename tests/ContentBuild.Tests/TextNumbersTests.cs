using Sixfold.ContentBuild.Tables;

namespace Sixfold.ContentBuild.Tests;

public class TextNumbersTests
{
    [Theory]
    [InlineData(6, "six")]
    [InlineData(30, "thirty")]
    [InlineData(25, "twenty-five")]
    [InlineData(100, "a hundred")]
    [InlineData(250, "two hundred and fifty")]
    [InlineData(1000, "a thousand")]
    [InlineData(5000, "5000")]
    public void Texts_spell_small_numbers(int number, string spelled) => Assert.Equal(spelled, TextNumbers.Spelled(number));
}
