using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Sixfold.Engine;

/// <summary>
/// Finds classes and methods by an assembly's metadata. Loading each class for that would add a tenth of a second to every start.
/// </summary>
public static class Marked
{
    /// <summary>The methods and classes of an assembly that have this attribute, in the order of the file.</summary>
    public static IEnumerable<MemberInfo> With<TMark>(Assembly assembly) where TMark : Attribute =>
        Tokens(assembly, typeof(TMark).Name).Select(token => assembly.ManifestModule.ResolveMember(token)!)
            .Where(member => member.IsDefined(typeof(TMark), false));

    /// <summary>The names of all plain classes, each with its token for <see cref="Module.ResolveType(int)"/>.</summary>
    internal static List<(string Name, int Token)> Classes(Assembly assembly)
    {
        if (Open(assembly) is not { } file) return [];
        var found = new List<(string Name, int Token)>();
        foreach (var handle in file.TypeDefinitions)
        {
            var type = file.GetTypeDefinition(handle);
            if (!type.BaseType.IsNil && (type.Attributes & TypeAttributes.Abstract) == 0 && type.GetGenericParameters().Count == 0)
                found.Add((file.GetString(type.Name), MetadataTokens.GetToken(handle)));
        }

        return found;
    }

    private static List<int> Tokens(Assembly assembly, string mark)
    {
        if (Open(assembly) is not { } file) return [];
        var found = new List<int>();
        foreach (var handle in file.CustomAttributes)
        {
            var attribute = file.GetCustomAttribute(handle);
            if (attribute.Parent.Kind is HandleKind.MethodDefinition or HandleKind.TypeDefinition
                && file.StringComparer.Equals(NameOf(file, attribute.Constructor), mark))
                found.Add(MetadataTokens.GetToken(attribute.Parent));
        }

        return found;
    }

    private static StringHandle NameOf(MetadataReader file, EntityHandle constructor)
    {
        var type = constructor.Kind == HandleKind.MethodDefinition
            ? file.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()
            : file.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return type.Kind switch
        {
            HandleKind.TypeDefinition => file.GetTypeDefinition((TypeDefinitionHandle)type).Name,
            HandleKind.TypeReference => file.GetTypeReference((TypeReferenceHandle)type).Name,
            _ => default,
        };
    }

    private static unsafe MetadataReader? Open(Assembly assembly) => assembly.TryGetRawMetadata(out var start, out var length) ? new(start, length) : null;
}
