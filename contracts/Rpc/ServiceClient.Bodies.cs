using MessagePack;

namespace Solvane.Rpc;

// Bodies of calls: nil without arguments, one argument as itself, several as an array.
public abstract partial class ServiceClient<TService>
{
    /// <summary>Never written to.</summary>
    protected static readonly byte[] EmptyBody = [MessagePackCode.Nil];

    protected byte[] Pack<T>(T value) => Payload.Serialize(value, resolver);

    protected byte[] Pack<T1, T2>(T1 a1, T2 a2) =>
        Write(2).Add(a1).Add(a2).ToBody();

    protected byte[] Pack<T1, T2, T3>(T1 a1, T2 a2, T3 a3) =>
        Write(3).Add(a1).Add(a2).Add(a3).ToBody();

    protected byte[] Pack<T1, T2, T3, T4>(T1 a1, T2 a2, T3 a3, T4 a4) =>
        Write(4).Add(a1).Add(a2).Add(a3).Add(a4).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5) =>
        Write(5).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6) =>
        Write(6).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6, T7>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7) =>
        Write(7).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).Add(a7).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6, T7, T8>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8) =>
        Write(8).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).Add(a7).Add(a8).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6, T7, T8, T9>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9) =>
        Write(9).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).Add(a7).Add(a8).Add(a9).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6, T7, T8, T9, T10>(T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9, T10 a10) =>
        Write(10).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).Add(a7).Add(a8).Add(a9).Add(a10).ToBody();

    protected byte[] Pack<T1, T2, T3, T4, T5, T6, T7, T8, T9, T10, T11, T12, T13, T14, T15, T16, T17, T18, T19>(
        T1 a1, T2 a2, T3 a3, T4 a4, T5 a5, T6 a6, T7 a7, T8 a8, T9 a9, T10 a10,
        T11 a11, T12 a12, T13 a13, T14 a14, T15 a15, T16 a16, T17 a17, T18 a18, T19 a19) =>
        Write(19).Add(a1).Add(a2).Add(a3).Add(a4).Add(a5).Add(a6).Add(a7).Add(a8).Add(a9).Add(a10)
            .Add(a11).Add(a12).Add(a13).Add(a14).Add(a15).Add(a16).Add(a17).Add(a18).Add(a19).ToBody();

    private ArgumentWriter Write(int count) => new(count, resolver);
}
