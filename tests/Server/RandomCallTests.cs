using System.Buffers;
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Share.Enums;

namespace Server.Tests;

/// <summary>A client that calls everything with anything, now and then with something that the server has told it.</summary>
public sealed class RandomCallTests : ServerTest
{
    private const int Calls = 4000;
    private const int Remembered = 500;
    private const int DeepestRecord = 3;

    private static readonly MessagePackSerializerOptions options = MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver);
    private static readonly MessagePackSerializerOptions packed = MessagePackSerializerOptions.Standard.WithCompression(MessagePackCompression.Lz4Block);
    private static readonly RemoteMethod[] methods = [.. RpcLayerInitializer.Services.SelectMany(static service => service.Methods).Where(static call => !call.IsStream)];

    private readonly Random random = new(1);
    private readonly List<long> numbers = [0, 1, 1, 1, 2, 3, 10, 100, -1, int.MinValue, int.MaxValue, long.MaxValue];
    private readonly List<string> texts = ["", "燈", "1", new('燈', 500), "<b>\n", "..%2F"];

    [Fact]
    public async Task Whatever_is_called_with_whatever_the_server_has_no_fault_and_nobody_else_loses_anything()
    {
        var (ann, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await eve.ConnectAsync();
        numbers.AddRange(Enumerable.Repeat((long)ann.Uid, 5).Append(eve.Uid));
        var before = await GoodsOfAsync(ann);

        for (var count = 0; count < Calls; count++)
        {
            var call = random.Pick(methods);
            try
            {
                Remember(await eve.SendAsync(call, Write(call)));
            }
            catch (RpcException refusal) when (refusal.StatusCode is not (StatusCode.Unknown or StatusCode.Internal or StatusCode.Unavailable))
            {
            }
        }

        Assert.Equal(before, await GoodsOfAsync(ann));
        Assert.DoesNotContain("-", await GoodsOfAsync(eve));
    }

    private Task<string> GoodsOfAsync(GameClient client) => TurnOf(client, player => string.Join(' ', Get<Stacks>().Categories
        .SelectMany(category => Get<Stacks>().Of(player, category).Select(stack => $"{category}.{stack.Id}:{stack.Count}"))
        .Concat(player.Characters.Select(static character => $"{character.CharacterId}"))));

    private byte[] Write(RemoteMethod call)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        if (call.Arguments.Count != 1)
        {
            writer.WriteArrayHeader(call.Arguments.Count);
        }

        foreach (var type in call.Arguments)
        {
            MessagePackSerializer.Serialize(type, ref writer, Invent(type, 0), options);
        }

        writer.Flush();
        var body = buffer.WrittenSpan.ToArray();
        if (random.Next(10) == 0)
        {
            body[random.Next(body.Length)] = (byte)random.Next(256);
        }

        return body;
    }

    private object? Invent(Type type, int depth)
    {
        if (Nullable.GetUnderlyingType(type) is { } plain)
        {
            return random.Next(3) == 0 ? null : Invent(plain, depth);
        }

        if (type.IsEnum)
        {
            var values = Enum.GetValues(type);
            return random.Next(20) == 0 ? Enum.ToObject(type, 99) : values.GetValue(random.Next(values.Length));
        }

        if (type == typeof(string))
        {
            return random.Next(20) == 0 ? null : random.Pick(texts);
        }

        if (type == typeof(bool))
        {
            return random.Next(2) == 0;
        }

        if (type == typeof(DateTime))
        {
            return Time.Now.DateTime.AddDays(random.Next(-3, 4));
        }

        if (type.IsPrimitive)
        {
            var number = random.Pick(numbers);
            return type == typeof(float) || type == typeof(double) ? Convert.ChangeType(number, type)
                : type == typeof(long) ? number
                : type == typeof(uint) ? unchecked((uint)number)
                : type == typeof(int) ? unchecked((int)number)
                : Convert.ChangeType(number & 0x7F, type);
        }

        if (type.IsArray)
        {
            var list = Array.CreateInstance(type.GetElementType()!, random.Next(4));
            for (var i = 0; i < list.Length; i++)
            {
                list.SetValue(Invent(type.GetElementType()!, depth + 1), i);
            }

            return list;
        }

        if (depth > DeepestRecord || type.IsInterface || type.IsAbstract || (type.IsClass && (random.Next(20) == 0 || type.GetConstructor([]) is null)))
        {
            return null;
        }

        var record = Activator.CreateInstance(type)!;
        if (record is not IEnumerable)
        {
            foreach (var member in type.GetProperties().Where(static member => member.CanWrite && member.GetIndexParameters().Length == 0))
            {
                member.SetValue(record, Invent(member.PropertyType, depth + 1));
            }

            foreach (var member in type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(static member => !member.IsInitOnly))
            {
                member.SetValue(record, Invent(member.FieldType, depth + 1));
            }
        }

        return record;
    }

    /// <summary>Keeps some of the ids and names of a reply, to come back to them.</summary>
    private void Remember(byte[] reply)
    {
        foreach (var value in Regex.Matches(MessagePackSerializer.ConvertToJson(reply, packed), "\"[^\"]*\"|-?[0-9]+").Where(_ => random.Next(20) == 0).Select(static match => match.Value))
        {
            if (long.TryParse(value, out var number))
            {
                Keep(numbers, number);
            }
            else
            {
                Keep(texts, value.Trim('"'));
            }
        }
    }

    private void Keep<T>(List<T> memory, T value)
    {
        if (memory.Count < Remembered)
        {
            memory.Add(value);
        }
        else
        {
            memory[random.Next(20, Remembered)] = value;
        }
    }
}
