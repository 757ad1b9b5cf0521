namespace PacketDef.Tests;

public class MessageTests
{
    [Theory]
    [InlineData("", ENickNameCheckResult.Empty)]
    [InlineData("   ", ENickNameCheckResult.Whitespace)]
    [InlineData("two words", ENickNameCheckResult.SpaceBar)]
    [InlineData("tenletters", ENickNameCheckResult.OK)]
    [InlineData("elevenunits", ENickNameCheckResult.TooLong)]
    public void Names_are_short_and_of_one_word(string name, ENickNameCheckResult expected) => Assert.Equal(expected, REGISTER_NICKNAME_REQ.IsValidNickName(name));

    [Theory]
    [InlineData(1)]
    [InlineData(1001)]
    [InlineData((1L << 48) - 1)]
    [InlineData(long.MaxValue)]
    [InlineData(-5)]
    public void An_invite_code_leads_back_to_its_account(long account)
    {
        var code = REGISTER_NICKNAME_REQ.AccountUIDToHashKey(account);
        Assert.True(code.Length >= 12 && code == code.ToUpperInvariant());
        Assert.Equal(account, REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(code));
        Assert.Equal(0, REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(code + "G"));
    }
}
