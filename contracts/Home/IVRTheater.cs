using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IVRTheater : IRemoteService<IVRTheater>;

/// <summary>The remote side offers no calls yet.</summary>
public class IVRTheaterClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IVRTheater>(callInvoker, resolver), IVRTheater;
