using System.Buffers;
using System.Collections;
using System.Reflection;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Share.Enums;

namespace Server.Tests;

/// <summary>A client that calls everything with anything, half of the time with something that the server has told it under that name.</summary>
public sealed class RandomCallTests : ServerTest
{
    private const int Calls = 4000;
    private const int Remembered = 50;
    private const int MostOfAList = 5;
    private const int DeepestRecord = 3;

    /// <summary>Some calls hand out a few of the rewards that wait.</summary>
    private const int MostPayments = 20;

    private static readonly MessagePackSerializerOptions options = MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver);
    private static readonly MessagePackSerializerOptions packed = options.WithCompression(MessagePackCompression.Lz4Block);
    private static readonly RemoteMethod[] methods = [.. RpcLayerInitializer.Services.SelectMany(static service => service.Methods).Where(static call => !call.IsStream)];

    private readonly Random random = new(1);
    private readonly List<long> numbers = [0, 1, 1, 1, 2, 3, 10, 100, -1, int.MinValue, int.MaxValue, long.MaxValue];
    private readonly List<string> texts = ["", "燈", "1", new('燈', 500), "<b>\n", "..%2F"];
    private readonly Dictionary<string, List<object>> told = [];

    [Fact]
    public async Task Whatever_is_called_with_whatever_the_server_has_no_fault_nobody_else_loses_anything_and_every_reward_comes_to_an_end()
    {
        var (ann, eve) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await eve.ConnectAsync();
        numbers.AddRange(Enumerable.Repeat((long)ann.Uid, 5).Append(eve.Uid));
        var before = await GoodsOfAsync(ann);

        for (var count = 0; count < Calls; count++)
        {
            // Nobody may tell others more than ten things in a second.
            Time.Now += TimeSpan.FromSeconds(0.1);
            var call = random.Pick(methods);
            var (body, payments) = (Write(call), 0);
            try
            {
                while (await PaysAsync(eve, call, body))
                {
                    Assert.True(++payments < MostPayments, $"{call} gives a reward each time that it is called. Note on the server who has had it.");
                }
            }
            catch (RpcException refusal) when (refusal.StatusCode is not (StatusCode.Unknown or StatusCode.Internal or StatusCode.Unavailable))
            {
            }
        }

        Assert.Equal(before, await GoodsOfAsync(ann));
        Assert.All(await GoodsOfAsync(eve), static stack => Assert.True(stack.Value >= 0, $"{stack.Key}"));
    }

    /// <summary>Whether the player has got something and given nothing for it.</summary>
    private async Task<bool> PaysAsync(GameClient client, RemoteMethod call, byte[] body)
    {
        var before = await GoodsOfAsync(client);
        Remember(call.Reply.Name, MessagePackSerializer.Deserialize(call.Reply, await client.SendAsync(call, body), packed));
        var after = await GoodsOfAsync(client);
        var changes = before.Keys.Union(after.Keys).Select(thing => after.GetValueOrDefault(thing) - before.GetValueOrDefault(thing)).Where(static change => change != 0).ToArray();
        Assert.True(changes.Length == 0 || !call.Declaration.IsDefined(typeof(OnlyAsksAttribute)), $"{call} changes what the player has. Take its [OnlyAsks] away, or screens will go on showing the old.");
        return changes.Length > 0 && Array.TrueForAll(changes, static change => change > 0);
    }

    /// <summary>Also what waits in the gift box.</summary>
    private Task<Dictionary<(ObjectCategory Category, int Id), long>> GoodsOfAsync(GameClient client) => TurnOf(client, player =>
    {
        var stacks = Get<Stacks>();
        IEnumerable<(ObjectCategory Category, int Id, long Count)> all =
        [
            .. stacks.Categories.SelectMany(category => stacks.Of(player, category), static (category, stack) => (category, stack.Id, (long)stack.Count)),
            .. player.GiftBox.Gifts.Where(static gift => gift.Opened is null).Select(static gift => (gift.Reward.Category, gift.Reward.Id, (long)gift.Reward.Count)),
            .. player.Characters.Select(static character => (ObjectCategory.Character, character.CharacterId, 1L)),
        ];
        return all.GroupBy(static thing => (thing.Category, thing.Id), static thing => thing.Count).ToDictionary(static things => things.Key, static things => things.Sum());
    });

    private byte[] Write(RemoteMethod call)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        if (call.Arguments.Count != 1)
        {
            writer.WriteArrayHeader(call.Arguments.Count);
        }

        foreach (var argument in call.Declaration.GetParameters())
        {
            MessagePackSerializer.Serialize(argument.ParameterType, ref writer, Invent(argument.ParameterType, argument.Name!, 0), options);
        }

        writer.Flush();
        var body = buffer.WrittenSpan.ToArray();
        if (random.Next(10) == 0)
        {
            body[random.Next(body.Length)] = (byte)random.Next(256);
        }

        return body;
    }

    private object? Invent(Type type, string name, int depth)
    {
        if (Nullable.GetUnderlyingType(type) is { } plain)
        {
            return random.Next(3) == 0 ? null : Invent(plain, name, depth);
        }

        // The TargetNewsId of a call is the NewsId of a reply.
        var singular = Singular(name);
        var nearest = told.Keys.Where(key => singular.EndsWith(key, StringComparison.Ordinal)).MaxBy(static key => key.Length);
        if (nearest is not null && random.Next(2) == 0 && told[nearest].FindAll(type.IsInstanceOfType) is { Count: > 0 } known)
        {
            return random.Pick(known);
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
                list.SetValue(Invent(type.GetElementType()!, name, depth + 1), i);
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
                member.SetValue(record, Invent(member.PropertyType, member.Name, depth + 1));
            }

            foreach (var member in type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(static member => !member.IsInitOnly))
            {
                member.SetValue(record, Invent(member.FieldType, member.Name, depth + 1));
            }
        }

        return record;
    }

    /// <summary>Keeps some of the values of a reply under their names.</summary>
    private void Remember(string name, object? value)
    {
        if (value is IEnumerable list and not string)
        {
            foreach (var item in random.Some(list.Cast<object?>(), MostOfAList))
            {
                Remember(name, item);
            }
        }
        else if (value is string or Enum || value?.GetType().IsPrimitive == true)
        {
            var memory = told.GetValueOrDefault(Singular(name)) ?? (told[Singular(name)] = []);
            memory.Remove(value);
            memory.Insert(random.Next(memory.Count + 1), value);
            memory.RemoveRange(Math.Min(memory.Count, Remembered), Math.Max(memory.Count - Remembered, 0));
        }
        else if (value is not (null or DateTime))
        {
            foreach (var member in value.GetType().GetProperties().Where(static member => member.CanWrite && member.GetIndexParameters().Length == 0))
            {
                Remember(member.Name, member.GetValue(value));
            }
        }
    }

    private static string Singular(string name) => name.TrimEnd('s').ToLowerInvariant();
}
