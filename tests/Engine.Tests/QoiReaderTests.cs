/*
 * Checks that QoiReader gives back what Qoi.Encode wrote, whatever the length of the pieces it is
 * read in, and reports a file that ends early.
 */
using System.Runtime.InteropServices;
using Velmora.ContentBuilder;

namespace Velmora.Engine.Tests;

public class QoiReaderTests
{
    const int Width = 97, Height = 40;

    /// <summary>
    /// A picture with every kind of chunk: long runs, gentle and
    /// steep gradients, returning colours and noise with alpha.
    /// </summary>
    static uint[] Picture()
    {
        var noise = new Random(1);
        // The kind changes after 300 pixels, and the 3880 pixels make 13 such stretches, so the
        // six kinds occur at least twice.
        return [.. Enumerable.Range(0, Width * Height).Select(i => (i / 300 % 6) switch
        {
            0 => 0xFF000000,
            1 => 0xFF000000 | (uint)(byte)i * 0x010101,
            2 => 0xFF000000 | (uint)(byte)(i * 9) * 0x010101,
            3 => i % 3 == 0 ? 0x80402010 : 0u,
            4 => 0xFF000000 | (uint)noise.Next(),
            _ => (uint)noise.NextInt64(),
        })];
    }

    [Theory]
    [InlineData(1)]
    [InlineData(Width * 4)]
    [InlineData(Width * Height)]
    public void What_the_build_writes_is_read_in_pieces_of_any_length(int length)
    {
        var written = Picture();
        var read = new uint[Width * Height];
        var reader = new QoiReader(Qoi.Encode(Width, Height, MemoryMarshal.AsBytes(written.AsSpan())));
        // The lengths 1, 388 and 3880 divide the picture evenly; with another one the last slice
        // would reach past the array and throw.
        for (int at = 0; at < read.Length; at += length) Assert.True(reader.Read(read.AsSpan(at, length)));
        Assert.Equal(written, read);
    }

    [Fact]
    public void A_file_that_is_cut_off_says_so()
    {
        var file = Qoi.Encode(Width, Height, MemoryMarshal.AsBytes(Picture().AsSpan()));
        Assert.False(new QoiReader(file[..(file.Length / 2)]).Read(new uint[Width * Height]));
    }
}
