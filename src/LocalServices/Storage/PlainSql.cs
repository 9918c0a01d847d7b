using Microsoft.Data.Sqlite;

namespace Hushery.LocalServices;

/// <summary>For the few statements that run before the program's first picture, which would wait for Dapper to warm up.</summary>
internal static class PlainSql
{
    /// <summary>The first value of the first row; null when there is none.</summary>
    public static object? Run(this SqliteConnection connection, string statements, params SqliteParameter[] parameters)
    {
        using var command = connection.CreateCommand();
        command.CommandText = statements;
        command.Parameters.AddRange(parameters);
        return command.ExecuteScalar();
    }
}
