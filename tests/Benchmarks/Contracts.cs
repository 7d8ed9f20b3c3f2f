/*
 * Measures reading MessagePack data in three ways: through Payload, through the serializer with
 * the same resolver, and through a freshly loaded copy of the library. The first two build their
 * bytes once from CreateMasterData, outside the measured action, so only the reading counts.
 * CreateMasterData finds the tables by reflection and lets CreateRow fill them.
 */
using System.Reflection;
using System.Runtime.Loader;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.General;

namespace Benchmarks;

/// <summary>What the wire costs: the master data of a start, and the first look at many kinds of records.</summary>
internal static class Contracts
{
    private const int Records = 200_000;
    private const int RecordTypes = 300;

    [Benchmark("Contracts: master data of 200,000 records")]
    public static Action MasterData()
    {
        var body = Payload.Serialize(CreateMasterData());
        return () => Payload.Deserialize<InitialMasterDataResponse>(body);
    }

    [Benchmark("Contracts: the same by the bare serializer")]
    public static Action BareMasterData()
    {
        // The same resolver as Payload's, so the difference to the benchmark above is what Payload
        // adds around the serializer.
        var options = MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver);
        var body = MessagePackSerializer.Serialize(CreateMasterData(), options);
        return () => MessagePackSerializer.Deserialize<InitialMasterDataResponse>(body, options);
    }

    /// <summary>Loads the library anew each time, so that every use is the first.</summary>
    [Benchmark("Contracts: first use of 300 record types")]
    public static Action FirstUse() => () =>
    {
        // Static state belongs to the loaded assembly, so a new context starts without any
        // formatters the library has cached.
        var context = new AssemblyLoadContext(name: null);
        var library = context.LoadFromAssemblyPath(typeof(Payload).Assembly.Location);
        // Found by name in the new copy; typeof(Payload) itself would lead back to the one already
        // in use.
        var read = library.GetType(typeof(Payload).FullName!)!.GetMethod(nameof(Payload.Deserialize))!;
        // Comparing with this process's attribute type works because the new context takes
        // MessagePack from the default one.
        var records = library.GetExportedTypes().Where(type => type.IsClass && type.IsDefined(typeof(MessagePackObjectAttribute)));
        foreach (var type in records.Take(RecordTypes))
        {
            // 0x90 is an empty array in MessagePack, so hardly any time goes into data and nearly
            // all into preparing the type.
            read.MakeGenericMethod(type).Invoke(null, [new ReadOnlyMemory<byte>([0x90]), null]);
        }
    };

    private static InitialMasterDataResponse CreateMasterData()
    {
        var data = new InitialMasterDataResponse();
        var tables = typeof(InitialMasterDataResponse).GetProperties().Where(property => property.PropertyType.IsArray).ToArray();
        foreach (var table in tables)
        {
            // Whole-number division: seven tables would get 28,571 rows each, 199,997 together.
            var rows = Array.CreateInstance(table.PropertyType.GetElementType()!, Records / tables.Length);
            for (var i = 0; i < rows.Length; i++)
            {
                rows.SetValue(CreateRow(table.PropertyType.GetElementType()!, i), i);
            }

            table.SetValue(data, rows);
        }

        return data;
    }

    /// <summary>
    /// Values depend only on the id, so each run reads the same data. Id 2 gives 74 for numbers,
    /// the property's name with 2 for texts and two hours after the Unix epoch for times. Other
    /// types keep their defaults.
    /// </summary>
    private static object CreateRow(Type type, int id)
    {
        var row = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(property => property.SetMethod is not null))
        {
            if (property.PropertyType == typeof(int))
            {
                property.SetValue(row, id * 37);
            }
            else if (property.PropertyType == typeof(string))
            {
                property.SetValue(row, $"{property.Name} 第{id}號");
            }
            else if (property.PropertyType == typeof(DateTime))
            {
                property.SetValue(row, DateTime.UnixEpoch.AddHours(id));
            }
        }

        return row;
    }
}
