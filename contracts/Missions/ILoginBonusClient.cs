/*
 * Implements ILoginBonus over gRPC; its one call takes no arguments, so it sends EmptyBody and
 * reads the reply as a LoginBonusResponse.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Service.Api;

public class ILoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ILoginBonus>(callInvoker, resolver), ILoginBonus
{
    public static readonly Method<byte[], byte[]> UnlockBonusesMethod = UnaryMethod("UnlockBonuses");

    public UnaryResult<LoginBonusResponse> UnlockBonusesAsync() =>
        Call<LoginBonusResponse>(UnlockBonusesMethod, EmptyBody);
}
