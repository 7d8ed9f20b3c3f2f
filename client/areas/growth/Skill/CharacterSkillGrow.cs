namespace Solvane.Quorin.Areas.Character.Scripts;

public sealed record SkillGrowAnimationParams(float LevelFrom, float LevelTo);

/// <summary>Tries to raise the command skill of one character.</summary>
public sealed class CharacterSkillGrow(CharacterGrowManager manager) : CharacterGrowSingleBase(manager, CharacterGrowMaterialType.SkillLevelMaterial)
{
    /// <summary>So many pieces can be chosen at once.</summary>
    public const int MaxSelectedListCnt = 5;

    /// <summary>One for each chosen piece, in the order of their places.</summary>
    public List<GrowMaterial> SelectMaterials { get; } = [];

    public override bool IsMax => Character is not null && Character.RawSkillLevel >= Character.MaxRawSkillLevel;

    /// <summary>The last piece may go beyond the highest level.</summary>
    public override bool CanSelect(CharacterGrowMaterial mat) => SelectedPoints + Character?.RawSkillLevel < Character?.MaxRawSkillLevel && base.CanSelect(mat);

    /// <summary>Once a character is chosen, what is meant for other skills isn't shown.</summary>
    public override bool IsOffered(CharacterGrowMaterial mat) => Character is null ? base.IsOffered(mat) : IsUsableForCharacter(mat);

    /// <summary>What the chosen pieces give, in hundredths of a level.</summary>
    public int GetLevelUpRate() => (int)(SelectedPoints / 100);

    /// <summary>To be asked after a growth, while the character from before it is still shown.</summary>
    public SkillGrowAnimationParams GetSkillGrowAnimationParams() => new(Character!.SkillLevel, Latest!.SkillLevel);

    protected override void SetCharacterExtention(Character? chara) => ApplicationContext.Current.User.CharacterSkillGrowSetCharacterGroupId = chara?.CharacterGroupId;

    protected override void ResetMaterialsCore()
    {
        base.ResetMaterialsCore();
        SelectMaterials.Clear();
    }

    protected override bool Select(CharacterGrowMaterial kind, int change, int selectIndex)
    {
        if (SelectMaterials.Count + change > MaxSelectedListCnt)
        {
            return false;
        }

        kind.Select(change);
        if (change > 0)
        {
            SelectMaterials.AddRange(Enumerable.Repeat(kind.Material, change));
        }
        else
        {
            SelectMaterials.RemoveAt(selectIndex);
        }

        UpdateMaterialsExecute();
        return true;
    }

    protected override IObservable<(int Count, bool Result)> Send(int characterId, (int MaterialId, int Num)[] materials) =>
        Manager.UseSkillGrowMaterialExecute(characterId, materials);
}
