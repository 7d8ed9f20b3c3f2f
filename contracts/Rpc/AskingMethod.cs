using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>A call that is marked with <see cref="OnlyAsksAttribute"/>, on the wire.</summary>
public sealed class AskingMethod(string serviceName, string name, Marshaller<byte[]> marshaller) : Method<byte[], byte[]>(MethodType.Unary, serviceName, name, marshaller, marshaller);
