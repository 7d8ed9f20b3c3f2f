namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

public static class GuildBattleFieldExtentions
{
    /// <summary>The field's short name.</summary>
    public static string ToFieldName(this GuildBattleFieldType fieldType) => fieldType switch
    {
        GuildBattleFieldType.Ace => Term.GuildBattle.Ace.GetTerm(),
        GuildBattleFieldType.Normal1 => Term.GuildBattle.A.GetTerm(),
        GuildBattleFieldType.Normal2 => Term.GuildBattle.B.GetTerm(),
        GuildBattleFieldType.Sub => Term.GuildBattle.C.GetTerm(),
        _ => "-",
    };
}

public static class GuildBattleFieldTypeExtentions
{
    /// <summary>The field as players call it.</summary>
    public static string FieldName(this GuildBattleFieldType fieldType) => fieldType switch
    {
        GuildBattleFieldType.None => "未設定",
        GuildBattleFieldType.Ace => Term.GuildBattle.FieldAce.GetTerm(),
        GuildBattleFieldType.Normal1 => Term.GuildBattle.FieldA.GetTerm(),
        GuildBattleFieldType.Normal2 => Term.GuildBattle.FieldB.GetTerm(),
        GuildBattleFieldType.Sub => Term.GuildBattle.FieldC.GetTerm(),
        _ => "",
    };
}
