/*
 * Works out whether the chosen character can evolve, into which stage and for what materials, and
 * starts the evolution through the grow manager. Setting Character recomputes EvolutionStatus and
 * MaterialThumbList, which the views subscribe to, and stores the character's group ID on the
 * user. A change in the player's materials alone doesn't trigger that, so callers run UpdateStatus
 * themselves. EvolutionExecute refreshes both values once more before it acts on them.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Whether a character can evolve, and into whom.</summary>
public sealed class EvolutionStatus
{
    public Character? BaseCharacter { get; init; }

    /// <summary>The next stage, at the level that the character keeps.</summary>
    public Character? AfterCharacter { get; init; }

    public bool ExistEvolution => AfterCharacter is not null;

    public bool EnoughLevel { get; init; }

    public bool EnoughMaterial { get; init; }

    /// <summary>
    /// BaseCharacter is read last, when ExistEvolution has already shown that there is one:
    /// GetEvolutionStatus finds no next stage without a base character.
    /// </summary>
    public bool CanEvolution => ExistEvolution && EnoughLevel && EnoughMaterial && BaseCharacter!.CanEvolution;
}

/// <summary>The character who is to evolve, and what that takes.</summary>
public sealed class CharacterEvolution
{
    public CharacterEvolution(CharacterGrowManager manager)
    {
        Manager = manager;
        Character.Subscribe(chosen =>
        {
            UpdateStatus();
            User.CharacterEvolutionSetCharacterGroupId = chosen?.CharacterGroupId;
        });
    }

    public CharacterGrowManager Manager { get; }

    public ReactiveProperty<Character?> Character { get; } = new((Character?)null);

    public ReactiveProperty<EvolutionStatus> EvolutionStatus { get; } = new();

    public ReactiveProperty<List<EvolutionMaterialThumbnail>> MaterialThumbList { get; } = new();

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>
    /// A character with an empty need list passes, since All is true for no elements.
    /// </summary>
    public static bool HasMaterialsFor(Character character) =>
        character.EvolutionMaterials.All(static need => User.AccessoryMaterialList.GetHasNumByMaterialId(need.MaterialId) >= need.Num);

    /// <summary>
    /// Both values are computed before either is assigned, and the status is assigned first. A
    /// subscriber to EvolutionStatus therefore still sees the previous MaterialThumbList.
    /// </summary>
    public void UpdateStatus() => (EvolutionStatus.Value, MaterialThumbList.Value) = (GetEvolutionStatus(), GetMaterialThumbnailList());

    public EvolutionStatus GetEvolutionStatus()
    {
        var before = Character.Value;
        // Picks the nearest higher stage. With stages 0, 1 and 2, a character at 1 gets 2, and one
        // at 2 gets null.
        var next = before is null ? null : CharacterMasterCache.ByCharacterGroupId[before.CharacterGroupId]
            .Where(stage => stage.EvolutionCount > before.EvolutionCount)
            .OrderBy(static stage => stage.EvolutionCount)
            .FirstOrDefault();
        if (next is null)
        {
            return new() { BaseCharacter = before };
        }

        var after = new Character(next);
        after.UpdateLevel(before!.CurrentMaxLevel);
        return new() { BaseCharacter = before, AfterCharacter = after, EnoughLevel = before.Level == before.CurrentMaxLevel, EnoughMaterial = HasMaterialsFor(before) };
    }

    public List<EvolutionMaterialThumbnail> GetMaterialThumbnailList() =>
    [
        .. (Character.Value?.EvolutionMaterials ?? []).Select(static need => new EvolutionMaterialThumbnail(
            AccessoryMaterialMasterCache.ByAccessoryMaterialId[need.MaterialId], need.Num, User.AccessoryMaterialList.GetHasNumByMaterialId(need.MaterialId))),
    ];

    public bool IsSelectConfirmMaterial() => MaterialThumbList.Value.Any(static need => need.NeedNum >= 1 && need.AccessoryMaterial.Rank >= (int)AccessoryRank.SR);

    /// <summary>Gives the status with which the character has evolved. If that isn't allowed any more, there is no value, and the present status tells why.</summary>
    public IObservable<EvolutionStatus> EvolutionExecute()
    {
        UpdateStatus();
        var status = EvolutionStatus.Value;
        if (!status.CanEvolution)
        {
            return Observable.Empty<EvolutionStatus>();
        }

        User.CharacterEvolutionSetCharacterGroupId = null;
        // Passes on the status taken before the request, so its two characters still describe this
        // evolution if EvolutionStatus is recomputed meanwhile.
        return Manager.UseEvolutionMaterialExecute(status.BaseCharacter!.CharacterId).Select(_ => status);
    }
}
