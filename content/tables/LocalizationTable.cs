// Packs the readable list of texts as the table that the program loads:
//   dotnet run content/tables/LocalizationTable.cs content/tables/t_Localization.txt content/t_Localization.bytes
using System.Globalization;
using System.Text;

// Rows collect here and are written in one go, so a bad line leaves the old output file as it was.
using var table = new MemoryStream();
foreach (var line in File.ReadLines(args[0]))
{
    if (line.Length == 0 || line[0] == '#')
        continue;

    var columns = line.Split('\t');
    using var row = new MemoryStream();
    // A Protocol Buffers key: field 1, wire type 0, so a varint follows.
    row.WriteByte(1 << 3);
    WriteNumber(row, uint.Parse(columns[0], CultureInfo.InvariantCulture));
    WriteBytes(row, 3, Encoding.UTF8.GetBytes(columns[1].Replace("\\n", "\n")));
    WriteBytes(row, 4, Encoding.UTF8.GetBytes(columns[2]));
    WriteBytes(table, 1, row.ToArray());
}

File.WriteAllBytes(args[1], table.ToArray());

void WriteBytes(Stream to, int field, byte[] bytes)
{
    // The key must fit in seven bits, so fields end at 15. Field 3 gives 3 << 3 | 2 = 26.
    to.WriteByte((byte)(field << 3 | 2));
    WriteNumber(to, (uint)bytes.Length);
    to.Write(bytes);
}

void WriteNumber(Stream to, uint value)
{
    // Seven bits a byte, lowest first; the high bit says that more follow. 300 becomes 0xAC 0x02.
    for (; value >= 0x80; value >>= 7)
        to.WriteByte((byte)(value | 0x80));
    to.WriteByte((byte)value);
}
