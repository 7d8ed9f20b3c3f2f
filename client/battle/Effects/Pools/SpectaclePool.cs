/*
 * Keeps built character figures for reuse, with one SpectaclePoolEntry for each character id.
 * Lease makes a missing entry itself, and the entry builds a figure when it needs one. New and
 * returned figures are hidden below the pool's own object. Entries go one by one through
 * DisposeEntry, which the bulk clean-up and the end of the pool use too.
 */
using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Spectacle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The figures of the characters that a battle's members summon, kept for their next appearance.</summary>
public sealed class SpectaclePool : ScriptComponent
{
    private static readonly Logger logger = new(nameof(SpectaclePool));

    private readonly Dictionary<int, SpectaclePoolEntry> pools = [];

    public SpectaclePoolEntry? GetEntry(int characterId) => pools.GetValueOrDefault(characterId);

    /// <summary>
    /// The entry's settings are fixed here, with effect and without magic square, and hold for each
    /// figure it builds.
    /// </summary>
    public SpectaclePoolEntry GetOrAddEntry(int characterId) =>
        GetEntry(characterId) ?? (pools[characterId] = new(Transform, characterId, withEffect: true, withMagicSquare: false));

    /// <summary>
    /// Works without preparation, whereas EffectPool.Lease gives none for an unknown kind.
    /// </summary>
    public IObservable<PooledObject<SpectacleCharacter>> Lease(int characterId) => GetOrAddEntry(characterId).GetPooledObject();

    public void DisposeEntry(int characterId)
    {
        if (pools.Remove(characterId, out var entry))
        {
            entry.Dispose();
            logger.Verbose($"Dispose spectacle pool entry for {characterId}");
        }
    }

    /// <summary>
    /// The ids are listed before the first removal, because DisposeEntry changes the dictionary
    /// they come from. With entries 1, 2 and 3 and only 2 to remain, 1 and 3 go.
    /// </summary>
    public void DisposeUnnecessaryEntries(IReadOnlySet<int> remainCharacterIds) =>
        pools.Keys.Where(id => !remainCharacterIds.Contains(id)).ToList().ForEach(DisposeEntry);

    /// <summary>
    /// An empty set keeps no id, so every entry is disposed.
    /// </summary>
    protected override void OnDestroyed() => DisposeUnnecessaryEntries(new HashSet<int>());
}

/// <summary>The figures of one character.</summary>
public sealed class SpectaclePoolEntry(Transform pool, int characterId, bool withEffect, bool withMagicSquare)
    : ObjectPoolEntry<int, SpectacleCharacter>(characterId, 0, id => BuildAsync(new(id, withEffect, withMagicSquare, withSoundEffect: false)))
{
    private const int SortingOrder = 2500;

    protected override void OnAfterCreate(SpectacleCharacter pooledObject) => Park(pooledObject);

    protected override void OnPooledObjectReturned(SpectacleCharacter pooledObject) => Park(pooledObject);

    /// <summary>
    /// A figure is usable only while its skeleton object lives, even if the SpectacleCharacter
    /// around it is still there.
    /// </summary>
    protected override bool IsValidPooledObject(PooledObject<SpectacleCharacter> pooledObject) => pooledObject.Value.SkeletonObject.Alive() is not null;

    protected override void DisposeObject(SpectacleCharacter pooledObject) => pooledObject.Dispose();

    /// <summary>
    /// Hands on the character only after its build has reported back, so the pool never receives a
    /// half-built one.
    /// </summary>
    private static IObservable<SpectacleCharacter> BuildAsync(SpectacleCharacter character) =>
        character.BuildAsync(Layer.SpecialSkill, SortingLayer.Default, SortingOrder, isLocked: false).Select(_ => character);

    private void Park(SpectacleCharacter character)
    {
        // At the end of a battle the skeleton or the pool's object may already be destroyed, and
        // then there is nothing to park.
        if (character.SkeletonObject.Alive() is { } figure && pool.IsAlive)
        {
            figure.Transform.SetParent(pool, keepWorldPlace: false);
            figure.Transform.LocalPosition = Vector3.Zero;
            character.Hide();
        }
    }
}
