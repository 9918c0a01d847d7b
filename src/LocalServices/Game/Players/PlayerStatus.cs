/*
 * Sets banned players apart, whom MoveArea won't move; 0 is the column's default.
 */
namespace Hushery.LocalServices;

public enum PlayerStatus
{
    Normal = 0,
    Investigated = 1,
    Banned = 2,
}
