/*
 * Types IVRTheater as a remote service that adds no operations itself.
 */
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IVRTheater : IRemoteService<IVRTheater>
{
}
