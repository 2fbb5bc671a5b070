/*
 * Checks the QOI encoder against bytes worked out by hand, then against the decoder with generated
 * pixels, and last the engine's streaming reader against the same encoder. Each picture is a
 * single row, since the format runs on across rows.
 */
using CsCheck;

namespace Hexhold.Baker.Tests;

public sealed class QoiTests
{
    [Fact]
    public void EachKindOfStepIsWrittenAsTheFormatSays()
    {
        // The format starts from opaque black, so two such pixels are a run, 0xc0 plus 2 less 1.
        // Red 255 is then a step of -1 by wrapping round. The last pixel repeats an earlier one,
        // found at (255 * 3 + 255 * 11) % 64 = 50, or 0x32.
        var raster = RowOf(0xff000000, 0xff000000, 0xff0000ff, 0xff0a0a09, 0xff804020, 0x80804020, 0xff0000ff);

        byte[] run = [0xc1],
            diff = [0x5a],
            luma = [0xaa, 0x88],
            rgb = [0xfe, 0x20, 0x40, 0x80];
        byte[] rgba = [0xff, 0x20, 0x40, 0x80, 0x80],
            index = [0x32];
        // Leaves out the 14-byte header and the 8-byte end mark.
        Assert.Equal([.. run, .. diff, .. luma, .. rgb, .. rgba, .. index], Qoi.Encode(raster)[14..^8]);
    }

    [Fact]
    public void AnyPixelsSurviveTheRoundTrip()
    {
        // The masked pixels differ little, which brings out the short steps; runs of up to 130
        // exceed the 62 that one byte can hold.
        var pixel = Gen.OneOf(Gen.UInt, Gen.UInt.Select(bits => bits & 0x01070f07), Gen.Const(0xff000000));
        var runs = Gen.Select(pixel, Gen.Frequency((9, Gen.Const(1)), (1, Gen.Int[2, 130])), Enumerable.Repeat).Array[
            1,
            60
        ];
        runs.Select(all => all.SelectMany(run => run).ToArray())
            .Sample(pixels => Assert.Equal(pixels, Qoi.Decode(Qoi.Encode(RowOf(pixels))).Pixels));
    }

    [Fact]
    public void APictureReadInBandsIsTheSameAndACutFileIsRefused()
    {
        var random = new Random(1);
        uint[] pixels =
        [
            .. Enumerable.Range(0, 40_000).SelectMany(_ => Enumerable.Repeat((uint)random.Next(), random.Next(1, 9))),
        ];
        var file = Qoi.Encode(RowOf(pixels));

        using var reader = new Engine.QoiReader(new MemoryStream(file));
        var read = new uint[pixels.Length];
        // Reads of 7 pixels cut through runs of up to 8, so the reader must carry the rest of a
        // run over.
        for (var at = 0; at < read.Length; at += 7)
            reader.Read(read.AsSpan(at, Math.Min(7, read.Length - at)));

        Assert.Equal(pixels, read);
        Assert.Throws<EndOfStreamException>(() => Qoi.Decode(file[..^100]));
    }

    private static Raster RowOf(params uint[] pixels)
    {
        var raster = new Raster(pixels.Length, 1);
        pixels.CopyTo(raster.Pixels, 0);
        return raster;
    }
}
