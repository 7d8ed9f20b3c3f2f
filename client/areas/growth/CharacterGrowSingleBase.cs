namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>One kind of material on offer, and how much of it is chosen.</summary>
public sealed class CharacterGrowMaterial(GrowMaterial material)
{
    public GrowMaterial Material => material;

    public ReactiveProperty<int> UsableNum { get; } = new(material.Num);

    public ReactiveProperty<int> SelectNum { get; } = new(0);

    /// <summary>Its place among the chosen kinds.</summary>
    public int? Index { get; set; }

    public int Id => material.MaterialId;

    public int TotalNum => material.Num;

    /// <summary>A negative number puts pieces back.</summary>
    public void Select(int num) => (SelectNum.Value, UsableNum.Value) = (SelectNum.Value + num, UsableNum.Value - num);
}

/// <summary>One character and the materials chosen for it.</summary>
public abstract class CharacterGrowSingleBase
{
    private readonly CharacterGrowMaterialType materialType;

    protected CharacterGrowSingleBase(CharacterGrowManager manager, CharacterGrowMaterialType materialType)
    {
        (Manager, this.materialType) = (manager, materialType);
        Materials = CreateMaterials();
    }

    public CharacterGrowManager Manager { get; }

    public CharacterGrowMaterial[] Materials { get; private set; }

    public Character? Character { get; private set; }

    /// <summary>How many kinds are chosen.</summary>
    public int SelectedCount => Materials.Count(static material => material.SelectNum.Value > 0);

    /// <summary>The ids of the chosen kinds, in the order in which they were chosen.</summary>
    public Subject<int[]> UpdateMaterials { get; } = new();

    public Subject<Character?> ChangeCharacterAndResetMaterials { get; } = new();

    public Subject<Unit> UpdateAnySelectNum { get; } = new();

    /// <summary>Told when a material is chosen before a character is.</summary>
    public Subject<Unit> PopupEvent { get; } = new();

    /// <summary>Only one material can be held at a time.</summary>
    public ReactiveProperty<bool> OnLongTapMaterial { get; } = new(false);

    /// <summary>The character can't grow any further in this way.</summary>
    public abstract bool IsMax { get; }

    /// <summary>What the chosen pieces give together.</summary>
    protected long SelectedPoints =>
        Character is { } character ? Materials.Sum(material => (long)material.Material.GetPoint(character) * material.SelectNum.Value) : 0;

    /// <summary>The character as the server has last told it, which after a growth is not the one shown.</summary>
    public Character? Latest => Character is null ? null : ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(Character.CharacterGroupId);

    public void SetCharacter(Character? chara)
    {
        Character = chara;
        SetCharacterExtention(chara);
        ResetMaterials();
        ChangeCharacterAndResetMaterials.OnNext(chara);
    }

    /// <summary>Starts again with what the player has now, and nothing chosen.</summary>
    public void ResetMaterials()
    {
        ResetMaterialsCore();
        UpdateMaterials.OnNext([]);
    }

    public void UpdateCharacter()
    {
        if (Character is not null)
        {
            SetCharacter(Latest);
        }
    }

    /// <summary>Chooses pieces, or with a negative number puts them back. False if nothing has changed.</summary>
    /// <param name="selectIndex">The place that a piece is taken from, where each has its own.</param>
    public bool AddSelectiveNum(int id, int num, int selectIndex)
    {
        if (Character is null)
        {
            PopupEvent.OnNext(Unit.Default);
            return false;
        }

        if (Array.Find(Materials, material => material.Id == id) is not { } kind)
        {
            return false;
        }

        var change = Math.Clamp(num, -kind.SelectNum.Value, kind.UsableNum.Value);
        if (change == 0 || (change > 0 && !CanSelect(kind)) || !Select(kind, change, selectIndex))
        {
            return false;
        }

        UpdateAnySelectNum.OnNext(Unit.Default);
        return true;
    }

    public virtual bool CanSelect(CharacterGrowMaterial mat) => IsUsableForCharacter(mat);

    /// <summary>What is meant for other characters isn't shown at all.</summary>
    public virtual bool IsOffered(CharacterGrowMaterial mat) => !mat.Material.IsCharacterRestriction || IsUsableForCharacter(mat);

    public bool IsUsableForCharacter(CharacterGrowMaterial mat) => Character is not null && mat.Material.IsUsableFor(Character);

    public bool CanExecute() => Character is not null && SelectedCount > 0 && !IsMax;

    public bool IsSelectConfirmMaterial() => Materials.Any(static material => material.SelectNum.Value > 0 && material.Material.IsConfirm);

    public IObservable<(int Count, bool Result)> GrowExecute() => CanExecute()
        ? Send(Character!.CharacterId, [.. Materials.Select(static material => (material.Id, material.SelectNum.Value))])
        : Observable.Throw<(int, bool)>(new InvalidOperationException("CanExecute is false."));

    /// <summary>A kind that is newly chosen comes last.</summary>
    public void UpdateMaterialsExecute()
    {
        var chosen = Materials.Where(static material => material.SelectNum.Value > 0).OrderBy(static material => material.Index ?? int.MaxValue).ToList();
        foreach (var material in Materials)
        {
            material.Index = chosen.Contains(material) ? chosen.IndexOf(material) : null;
        }

        UpdateMaterials.OnNext([.. chosen.Select(static material => material.Id)]);
    }

    protected abstract void SetCharacterExtention(Character? chara);

    protected virtual void ResetMaterialsCore() => Materials = CreateMaterials();

    protected abstract bool Select(CharacterGrowMaterial kind, int change, int selectIndex);

    protected abstract IObservable<(int Count, bool Result)> Send(int characterId, (int MaterialId, int Num)[] materials);

    private CharacterGrowMaterial[] CreateMaterials() =>
    [
        .. ApplicationContext.Current.User.GrowMaterialList.All
            .Where(material => material.Type == materialType && material.Num > 0)
            .Select(static material => new CharacterGrowMaterial(material)),
    ];
}
