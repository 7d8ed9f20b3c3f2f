/*
 * Measures the two halves of loading the master data: Build turns the server's reply into the
 * bytes of a file, and Register turns such bytes into tables. Both get their bytes from Image, but
 * Register calls it only once, before the measured action.
 */
using Client.Tests.Data;
using Solvane.Quorin.Data;

namespace Benchmarks;

/// <summary>What the game does with the master data at its start.</summary>
internal static class MasterData
{
    [Benchmark("Master data: from the server's reply to a file's content")]
    public static Action Build()
    {
        var reply = SampleGame.Master;
        return () => Image(reply.Hash);
    }

    [Benchmark("Master data: from a file's content to the tables")]
    public static Action Register()
    {
        var image = Image(SampleGame.Master.Hash);
        return () => InitialDataLoader.Register(new(image));
    }

    private static byte[] Image(string hash)
    {
        // A fresh builder for each call, so that no run adds to the data of another.
        var builder = new MasterDatabaseBuilder();
        InitialDataLoader.Build(builder, hash, SampleGame.Master.Data);
        return builder.ToImage();
    }
}
