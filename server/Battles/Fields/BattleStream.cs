namespace Solvane.Server.Battles;

/// <summary>A stream of the battle hubs. Each hub interface has a class of them: those of <c>IContinueHub</c> are in <c>ContinueStreams</c>.</summary>
/// <typeparam name="T">What it carries.</typeparam>
/// <param name="Name">The name of the hub's method. Hubs that name a stream alike can be sent to alike.</param>
internal readonly record struct BattleStream<T>(string Name);
