using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// A class that an assembly has. Looking for one among these loads no other: each class that the runtime has seen takes time at
/// the start and memory for good, and a game has thousands.
/// </summary>
public readonly record struct ClassName(Module Module, int Token, string Namespace, string Name)
{
    /// <summary>All classes and structures of an assembly but those that take type arguments.</summary>
    public static IEnumerable<ClassName> In(Assembly assembly) => Read(assembly, static (_, type) => type.GetGenericParameters().Count == 0);

    /// <summary>Those that take type arguments and bear an attribute.</summary>
    public static IEnumerable<ClassName> GenericIn(Assembly assembly, Type attribute) => Read(assembly, (reader, type) => type.GetGenericParameters().Count > 0
        && type.GetCustomAttributes().Any(mark => NameOf(reader, reader.GetCustomAttribute(mark).Constructor) == attribute.Name));

    public Type Load() => Module.ResolveType(Token);

    private static unsafe ClassName[] Read(Assembly assembly, Func<MetadataReader, TypeDefinition, bool> isWanted)
    {
        if (!assembly.TryGetRawMetadata(out var data, out var length))
        {
            return [];
        }

        var reader = new MetadataReader(data, length);
        return
        [
            .. from handle in reader.TypeDefinitions
            let type = reader.GetTypeDefinition(handle)
            where !type.Attributes.HasFlag(TypeAttributes.Interface) && isWanted(reader, type)
            let name = reader.GetString(type.Name)
            where name[0] != '<'
            select new ClassName(assembly.ManifestModule, MetadataTokens.GetToken(handle), reader.GetString(type.Namespace), name),
        ];
    }

    /// <summary>The name of the class whose constructor this is.</summary>
    private static string? NameOf(MetadataReader reader, EntityHandle constructor)
    {
        var owner = constructor.Kind == HandleKind.MethodDefinition
            ? reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()
            : reader.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return owner.Kind switch
        {
            HandleKind.TypeDefinition => reader.GetString(reader.GetTypeDefinition((TypeDefinitionHandle)owner).Name),
            HandleKind.TypeReference => reader.GetString(reader.GetTypeReference((TypeReferenceHandle)owner).Name),
            _ => null,
        };
    }
}
