namespace Marivos.Tests;

public sealed class LanguageFileTests
{
    private const string Header = "514C544101000000";

    [Fact]
    public void A_table_is_written_byte_for_byte() =>
        Assert.Equal(
            Header + "0001000061" + "0001010062" + "00000300C3A9",
            Convert.ToHexString(
                LanguageFiles.Table(
                    new()
                    {
                        ["a"] = null,
                        ["b"] = "",
                        [""] = "é",
                    }
                )
            )
        );

    [Theory]
    [InlineData(Header, "")]
    [InlineData(Header + "0001000061" + "0001010062", "a=null b=")]
    [InlineData(Header + "000102006178" + "000102006179", "a=y")]
    [InlineData(Header + "070102006178" + "000102006279", "b=y")]
    [InlineData("514C544102000000" + "000102006178", "")]
    [InlineData(Header + "0001FFFF6178", nameof(BadLanguageTextAsset))]
    [InlineData("584C544101000000", nameof(BadLanguageTextAsset))]
    [InlineData(Header + "0001", nameof(EndOfStreamException))]
    public void A_table_is_read_or_refused(string bytes, string outcome)
    {
        Dictionary<string, string?> texts = [];
        Exception? fault = Record.Exception(() => LanguageTextAsset.Reader(Convert.FromHexString(bytes), texts));
        Assert.Equal(outcome, fault?.GetType().Name ?? string.Join(' ', texts.Select(text => $"{text.Key}={text.Value ?? "null"}")));
    }

    [Fact]
    public void The_longest_item_comes_back_whole_and_a_longer_one_is_refused()
    {
        Dictionary<string, string?> longest = new() { [new string('k', 255)] = new string('v', 65534) };
        Dictionary<string, string?> read = [];
        LanguageTextAsset.Reader(LanguageFiles.Table(longest), read);
        Assert.Equal(longest, read);
        Assert.Contains(
            "65536",
            Assert.Throws<ArgumentException>(() => LanguageFiles.Table(new() { ["k"] = new string('v', 65535) })).Message
        );
        Assert.Contains("256", Assert.Throws<ArgumentException>(() => LanguageFiles.Table(new() { [new string('k', 256)] = "" })).Message);
    }

    [Fact]
    public void A_package_has_its_bodies_behind_its_index_and_is_refused_when_cut_short()
    {
        var written = new MemoryStream();
        FilePackageTextAsset.Writer(written, [new("i18n", new byte[10]), new("English", [7, .. new byte[19]])]);
        byte[] bytes = written.ToArray();
        Assert.Equal((63, 21, 7), (bytes.Length, bytes[8], bytes[43]));
        var reader = new FilePackageTextAsset.Reader(bytes);
        reader.ReadHeader();
        Assert.Equal((20, 7), (reader.GetFile("English").Length, reader.GetFile("English").ReadByte()));
        Assert.Throws<BadLanguageTextAsset>(new FilePackageTextAsset.Reader(bytes[..^1]).ReadHeader);
    }
}
