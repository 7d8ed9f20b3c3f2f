using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Contracts.Tests.Rules;

public class SkillTargetTests
{
    private const SkillTargetSideType Friends = SkillTargetSideType.Friends;
    private const SkillTargetSideType Enemies = SkillTargetSideType.Enemies;

    // 1 acts, 3 and 6 have fallen. The first feature has hit 4 twice and missed 5.
    private static readonly Figure[] field = [new(1), new(2), new(3, IsDead: true), new(4), new(5), new(6, IsDead: true)];

    private static readonly FeatureExecutionResponse[] earlier =
    [
        new() { FeatureSequense = 1, MemberActivities = [new() { MemberId = 4, IsHit = true }, new() { MemberId = 5 }] },
        new() { FeatureSequense = 1, MemberActivities = [new() { MemberId = 4, IsHit = true }] },
    ];

    [Theory]
    [InlineData(1, Enemies, TargetAliveType.Alive, new[] { 5 })]
    [InlineData(1, Friends, TargetAliveType.Alive, new[] { 2 })]
    [InlineData(1, Friends, TargetAliveType.Dead, new[] { 3 })]
    [InlineData(2, Enemies, TargetAliveType.Alive, new[] { 4, 5 })]
    [InlineData(2, Friends, TargetAliveType.All, new[] { 1, 2, 3 })]
    [InlineData(6, Friends, TargetAliveType.Alive, new[] { 1 })]
    [InlineData(9, Enemies, TargetAliveType.Alive, new[] { 5, 4 })]
    [InlineData(11, Friends, TargetAliveType.Alive, new[] { 2 })]
    [InlineData(101, Enemies, TargetAliveType.Alive, new[] { 4 })]
    [InlineData(201, Enemies, TargetAliveType.Alive, new[] { 4, 5 })]
    [InlineData(102, Enemies, TargetAliveType.Alive, new int[0])]
    public void A_feature_reaches_whom_its_type_names_and_prefers_the_chosen(int type, SkillTargetSideType side, TargetAliveType alive, int[] expected)
    {
        var feature = new CommandSkillFeatureMasterResponse { TargetType = type, TargetSideType = side, TargetAliveType = (int)alive };
        var aim = new SkillAim<Figure>(field[0], field[..3], field[3..], FriendTarget: field[1], EnemyTarget: field[4]);

        Assert.Equal(expected, SkillTargets.Choose(feature, aim, earlier, new(1)).Select(static figure => figure.Id));
    }

    private sealed record Figure(int Id, bool IsDead = false) : ISkillTarget;
}
