/*
 * Carries what the union pages need on opening; required members make the compiler reject
 * navigation without the data.
 */
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

public sealed class GuildUnionTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildUnionTop);

public sealed class MyGuildUnionTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.MyGuildUnionTop)
{
    /// <summary>
    /// Stays false when a list card opens a union.
    /// </summary>
    public bool IsMyGuildUnion { get; set; }

    public required GuildUnionResponse Data { get; set; }
}

public sealed class GuildUnionInfomationSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildUnionInfomation)
{
    public required IReadOnlyReactiveProperty<GuildUnionResponse?> GuildUnion { get; set; }
}
