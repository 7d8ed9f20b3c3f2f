/*
 * Compares the remote methods that the client's code refers to with those that a freshly started
 * server reports as missing. The first set is read from the metadata of the client's assembly, so
 * a call counts even if no test ever makes it. What is in both sets, less the exceptions in
 * unused, fails the test by name.
 */
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using Solvane.Quorin.Core;
using Solvane.Rpc;
using Solvane.Server;

namespace Game.Tests;

/// <summary>The client makes no call that the server leaves unanswered.</summary>
public sealed class CallTests
{
    /// <summary>Calls of operations that no screen uses.</summary>
    private static readonly HashSet<string> unused =
    [
        "IHomeLoginBonus.ResetHomeLoginBonusAsync",
        "ITutorial.UpdateNextColosseumTutorialStatusAsync",
        "ITutorial.UpdateNextTicketQuestTutorialStatusAsync",
        "IColosseumPlayerBattleFieldHub.CreateVsPlayerBattleFieldAsync",
        "IColosseumRankingBattleLobby.NotificationAsObservable",
        "IChat.UpdateQuestJoiningStatusAsync",
        "IChat.SendLobbyInvitationAsync",
        "IChat.UpdateRoomVisibilityAsync",
        "IChat.RemoveMembersAsync",
        "IQuestBattleFieldHub.CreateDebugFieldAsync",
    ];

    [Fact]
    public async Task Every_call_of_the_client_is_answered()
    {
        await using var server = await GameServer.StartAsync(new()
        {
            StateFolder = Directory.CreateTempSubdirectory().FullName,
            ContentFolder = Resources.ContentRoot,
        });

        var made = MethodsUsedBy(typeof(SolvaneClient).Assembly.Location);
        // Guards the check itself: if the names from the metadata had another form than those from
        // reflection, nothing would match and the test would pass without checking anything.
        Assert.Contains(RpcLayerInitializer.Services.SelectMany(static service => service.Methods), IsMade);

        var unanswered = string.Join(", ", server.Missing.Where(IsMade).Select(static call => call.ToString()).Except(unused));
        Assert.True(unanswered.Length == 0, $"The client calls {unanswered}, and no IAnswers of these interfaces in server/ has a method of that name and those arguments.");

        // Only type and method name are compared, so a use of one overload counts for those that
        // share its name.
        bool IsMade(RemoteMethod call) => made.Contains((call.Declaration.DeclaringType!.FullName!, call.Declaration.Name));
    }

    /// <summary>Names of the other assemblies' methods that stand in an assembly's code, with their types' names.</summary>
    private static HashSet<(string Type, string Method)> MethodsUsedBy(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        var reader = file.GetMetadataReader();
        // Methods that an assembly defines itself aren't among its member references. Members
        // whose parent isn't a plain type reference, such as those of generic instances, are left
        // out, as the handle couldn't be cast.
        return [.. from handle in reader.MemberReferences
                   let member = reader.GetMemberReference(handle)
                   where member.Parent.Kind == HandleKind.TypeReference
                   let type = reader.GetTypeReference((TypeReferenceHandle)member.Parent)
                   select ($"{reader.GetString(type.Namespace)}.{reader.GetString(type.Name)}", reader.GetString(member.Name))];
    }
}
