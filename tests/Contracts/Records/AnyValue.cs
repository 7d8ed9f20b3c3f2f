/*
 * Bridges a run-time type to the generic methods of Payload: Call finds the private Write or Read
 * by name, closes it over the type and invokes it.
 */
using System.Reflection;
using Solvane.Rpc;

namespace Contracts.Tests.Records;

/// <summary>Bodies of values whose type is only known at run time.</summary>
internal static class AnyValue
{
    public static byte[] Serialize(object value) => (byte[])Call(nameof(Write), value.GetType(), value)!;

    public static object? Deserialize(Type type, byte[] body) => Call(nameof(Read), type, body);

    /// <summary>
    /// Without DoNotWrapExceptions a failed read would surface as a TargetInvocationException.
    /// </summary>
    private static object? Call(string name, Type type, object argument) => typeof(AnyValue)
        .GetMethod(name, BindingFlags.NonPublic | BindingFlags.Static)!
        .MakeGenericMethod(type)
        .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [argument], null);

    private static byte[] Write<T>(T value) => Payload.Serialize(value);

    private static T Read<T>(byte[] body) => Payload.Deserialize<T>(body);
}
