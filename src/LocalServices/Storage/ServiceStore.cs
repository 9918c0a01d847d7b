using Microsoft.Data.Sqlite;

namespace Hushery.LocalServices;

/// <summary>All that outlives a run: one database, used by one caller at a time and always in a transaction.</summary>
internal sealed class ServiceStore(string folder, ServiceClock clock, Action<string> log) : IDisposable
{
    private const int ReadOnly = 8;

    private readonly Lock gate = new();
    private readonly List<string> tables = [];
    private SqliteConnection? connection;
    private bool isInTransaction, isClosed;

    static ServiceStore() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    /// <summary>For the work given to <see cref="Use{T}"/> alone.</summary>
    public SqliteConnection Connection =>
        gate.IsHeldByCurrentThread && isInTransaction
            ? connection!
            : throw new InvalidOperationException("The services' database can be reached only inside ServiceStore.Use.");

    /// <summary>When the running transaction began. A call has one time, so that midnight can't fall into it.</summary>
    public DateTimeOffset Time { get; private set; }

    /// <summary>Statements that are run when the database opens, which it does at its first use.</summary>
    public void Define(string statements) => tables.Add(statements);

    /// <summary>
    /// Runs the work in one transaction, which is on disk when this returns. Whatever the work raises takes all of it
    /// back, except a <see cref="Refusal"/> whose work stands. A use inside another is part of that one.
    /// </summary>
    public T Use<T>(Func<T> work)
    {
        lock (gate)
        {
            if (isInTransaction)
                return work();

            ObjectDisposedException.ThrowIf(isClosed, this);
            connection ??= DatabaseFile.Open(folder, string.Join('\n', tables), log);
            using var transaction = connection.BeginTransaction(deferred: true);
            (isInTransaction, Time) = (true, clock.Now);
            try
            {
                var result = work();
                transaction.Commit();
                return result;
            }
            catch (Refusal refusal) when (refusal.WorkStands)
            {
                transaction.Commit();
                throw;
            }
            finally
            {
                isInTransaction = false;
            }
        }
    }

    public void Use(Action work) =>
        Use(() =>
        {
            work();
            return true;
        });

    /// <summary>Work inside a use that may look and change nothing: whatever it writes is refused.</summary>
    public T OnlyRead<T>(Func<T> work, Refusal refusal)
    {
        Connection.Run("PRAGMA query_only = 1");
        try
        {
            return work();
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode == ReadOnly)
        {
            throw refusal;
        }
        finally
        {
            Connection.Run("PRAGMA query_only = 0");
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            isClosed = true;
            connection?.Dispose();
        }
    }
}
