/*
 * Pins the CRC32, Adler and MD5 helpers to known results, so that a change in their arithmetic or
 * byte order shows at once.
 */
using System.Text;

namespace Velmora.Core.Tests;

public class ChecksumTests
{
    static readonly byte[] digits = "123456789"u8.ToArray();

    [Fact]
    public void Known_sums_of_the_nine_digits()
    {
        Assert.Equal(0xCBF43926, Q7CryptographyCRC32.Compute(digits));
        Assert.Equal(0x091E01DEu, Q7CryptographyAdler.Generate(digits, 0, digits.Length));
        Assert.Equal("25f9e794323b453885f5181f1b624d0b", Q7CryptographyMD5.Md5Sum(digits));
    }

    [Fact]
    public void Blocks_give_the_same_sum_as_the_whole()
    {
        using var crc = new Q7CryptographyCRC32();
        // The output buffer may be null, and Hash can be read only after the final block.
        crc.TransformBlock(digits, 0, 4, null, 0);
        crc.TransformFinalBlock(digits, 4, 5);
        Assert.Equal("CBF43926", Convert.ToHexString(crc.Hash!));
    }

    [Fact]
    public void A_framed_packet_tells_its_length_and_sum()
    {
        // The first two input bytes give way to the length, which counts the four bytes of the sum
        // and the payload but not itself: 4 + 1 = 5 for "a".
        Assert.Equal([4, 0, 0, 0, 0, 0], Q7CryptographyAdler.AddTo([9, 9]));
        // "a" alone: 98, twice.
        Assert.Equal([5, 0, 98, 0, 98, 0, 97], Q7CryptographyAdler.AddTo(Encoding.ASCII.GetBytes("??a")));
    }
}
