/*
 * Implements IHomeLoginBonus over gRPC: each method hands a static method descriptor and a
 * MessagePack body to the inherited Call, whose type argument sets the reply type. Calls without
 * arguments pass EmptyBody.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public class IHomeLoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IHomeLoginBonus>(callInvoker, resolver), IHomeLoginBonus
{
    /// <summary>
    /// The string omits the Async suffix of the C# method; both ends must agree on it.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetAllBonusesMethod = UnaryMethod("GetAllBonuses");
    public static readonly Method<byte[], byte[]> SetBonusAlreadyReadMethod = UnaryMethod("SetBonusAlreadyRead");
    public static readonly Method<byte[], byte[]> ResetHomeLoginBonusMethod = UnaryMethod("ResetHomeLoginBonus");

    public UnaryResult<HomeLoginBonusResponse[]> GetAllBonusesAsync() =>
        Call<HomeLoginBonusResponse[]>(GetAllBonusesMethod, EmptyBody);

    public UnaryResult<Unit> SetBonusAlreadyReadAsync(string targetId) =>
        Call<Unit>(SetBonusAlreadyReadMethod, Pack(targetId));

    public UnaryResult<Unit> ResetHomeLoginBonusAsync() =>
        Call<Unit>(ResetHomeLoginBonusMethod, EmptyBody);
}
