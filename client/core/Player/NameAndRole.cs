using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>A player as lists show them.</summary>
public readonly record struct NameAndRole(string Name, RoleType Role)
{
    public NameAndRole(UserResponse user)
        : this(user.Name, user.CurrentRoleType)
    {
    }
}
