namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The way of the gauge through a growth. The rates are shares of a level.</summary>
public sealed record GrowAnimationParams(int LevelFrom, float RateFrom, int LevelTo, float RateTo, int MaxLevel);

/// <summary>Feeds one character experience.</summary>
public sealed class CharacterGrowSingle(CharacterGrowManager manager) : CharacterGrowSingleBase(manager, CharacterGrowMaterialType.ExperienceMaterial)
{
    /// <summary>So many kinds can be chosen at once.</summary>
    public const int MaxSelectedListCnt = 6;

    /// <summary>The character as the chosen materials would make it.</summary>
    public Character? CharacterAfter { get; private set; }

    public ReactiveProperty<long> TotalExp { get; } = new(0);

    public Subject<Character> ChangeExps { get; } = new();

    public override bool IsMax => Character is not null && Character.Level >= Character.CurrentMaxLevel;

    public override bool CanSelect(CharacterGrowMaterial mat) => CharacterAfter?.Level < CharacterAfter?.CurrentMaxLevel && base.CanSelect(mat);

    public Character? GetAfterStatus() => Character is null || TotalExp.Value == 0 ? Character : Manager.GetAfterStatus(TotalExp.Value, Character);

    public Character GetCharacterByLevel(int level) => Manager.GetStatusByLevel(Character!, level);

    /// <summary>To be asked after a growth, while the character from before it is still shown.</summary>
    public GrowAnimationParams GetGrowAnimationParams()
    {
        var (before, after) = (Character!, Latest!);
        return new(before.Level, GetRate(before), after.Level, GetRate(after), after.CurrentMaxLevel);

        float GetRate(Character character) => Manager.GetExpRate(character.Rank, character.Exp, after.CurrentMaxLevel);
    }

    protected override void SetCharacterExtention(Character? chara)
    {
        (CharacterAfter, TotalExp.Value) = (chara, 0);
        ApplicationContext.Current.User.CharacterGrowSetCharacterGroupId = chara?.CharacterGroupId;
    }

    protected override bool Select(CharacterGrowMaterial kind, int change, int selectIndex)
    {
        var kinds = SelectedCount;
        if (kinds >= MaxSelectedListCnt && kind.SelectNum.Value == 0)
        {
            return false;
        }

        // The last piece is the one that reaches the highest level.
        kind.Select(change < 0 ? change : (int)Math.Min(change, ((CharacterAfter!.GetNeedExpForCurrentMax() - 1) / kind.Material.GetPoint(Character!)) + 1));
        TotalExp.Value = SelectedPoints;
        ChangeExps.OnNext(CharacterAfter = GetAfterStatus()!);
        if (SelectedCount != kinds)
        {
            UpdateMaterialsExecute();
        }

        return true;
    }

    protected override IObservable<(int Count, bool Result)> Send(int characterId, (int MaterialId, int Num)[] materials) =>
        Manager.UseGrowMaterialExecute(characterId, materials);
}
